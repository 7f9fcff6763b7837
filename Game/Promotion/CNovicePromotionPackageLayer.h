#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <string>

namespace engine
{
class Label;
}

class QMAlertWindow;

/// The page of the package for new players in the promotion panel, which scripts draw.
class CNovicePromotionPackageLayer : public engine::Node, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    ~CNovicePromotionPackageLayer() override;
    /// Null when there is nothing to offer.
    static CNovicePromotionPackageLayer* getInstance();
    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop);
    void setVisible(bool visible) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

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
    static int64_t getLongestEndTime();
    /// Whether an offer never ends.
    static bool ifHasNoTimeLimited();
    void showDesiredItem(int itemId);
    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    void addDiscountInfoLabel();
    void setPackageItemPanel();
    void setPriceLabel();
    void showNoSpriteAnimition();

private:
    int m_priceUpdateHandle = 0;
};
