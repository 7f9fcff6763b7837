/*
 * Declares a scene node that also acts as the delegate of an alert window and of a scroll view, so
 * one object can be handed to both and gets their callbacks. Its has_slots base lets its methods
 * be connected to signals. Texts, limits and times are read through getters, and the only state
 * declared here is the number of a price handler.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <string>

namespace engine
{
// Only pointers to these types appear below, so their names are enough and their headers stay out
// of this one.
class Label;
class Object;
}

class QMAlertWindow;

/// The page of lucky packages in the promotion panel, which scripts draw.
class CLuckyPackagePromotionLayer : public engine::has_slots,
                                    public engine::Node,
                                    public QMAlertWindowDelegate,
                                    public engine::ScrollViewDelegate
{
public:
    ~CLuckyPackagePromotionLayer() override;
    /// Null when there is nothing to offer.
    static CLuckyPackagePromotionLayer* getInstance();
    virtual bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop);
    // Overrides the node's own method, so a call through an engine::Node pointer arrives here as
    // well.
    void setVisible(bool visible) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;

    // Only stores the number and calls nothing; a second call replaces the first one's number.
    void setPriceUpdateHandle(int handler) { m_priceUpdateHandle = handler; }
    void setNewPrice(const char* text);
    void setOldPrice(const char* text);
    /// Null for none.
    engine::Label* getPriceLabelNode();
    bool isTimeLimited();
    /// Seconds.
    int getTimeLeft();
    std::string getTitleString();
    int getPurchaseTimes();
    bool isPurchaseTimesLimited();
    std::string getPurchaseConfirmMsg();
    /// Asks first.
    void buy();
    void preEntry();
    void preClose();
    // Static, like ifHasNoTimeLimited, so it can be asked without a page, even when getInstance
    // gives null.
    static int64_t getLongestEndTime();
    /// Whether an offer never ends.
    static bool ifHasNoTimeLimited();
    void showDesiredItem(int itemId);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void menuCallBack(engine::Object* sender);

protected:
    void setCurrentRoot();
    void onTipsButtonClicked();
    void addDescLabel();

private:
    // Stays 0 until setPriceUpdateHandle is called.
    int m_priceUpdateHandle = 0;
};
