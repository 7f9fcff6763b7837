#pragma once

#include "Engine/Scene/Node.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <string>

namespace engine
{
class Array;
class Label;
struct Point;
}

class QMAlertWindow;

/// The page of packages in the promotion panel, which scripts draw.
class CPackagePromotionLayer : public engine::Node, public engine::ScrollViewDelegate, public QMAlertWindowDelegate
{
public:
    CPackagePromotionLayer();
    ~CPackagePromotionLayer() override;
    /// Null when there is nothing to offer.
    static CPackagePromotionLayer* getInstance();
    /// A page of its own, for who calls. Null when there is nothing to offer.
    static CPackagePromotionLayer* create(bool showAll);
    /// Null when there is none.
    static engine::Array* getSaleList(bool showAll);
    /// -1 for none.
    static int getTaggedPackageId();
    static bool isInABTestList(int packageId);

    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop);
    void setVisible(bool visible) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point& point) override;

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
    void setTitle(const char* title);

protected:
    void createListView(int packageId);
    void addPlusMark(int page, int cell, float margin);
    void addDiscountInfoLabel();
    void updateDiscountInfoLabel();
    void addPriceLabel();
    void updatePriceLabel();
    /// True when it costs premium currency.
    bool getPrice(std::string& newPrice, std::string& oldPrice);
    void startAutoPlay();
    void stopAutoPlay(bool forGood);
    void nextPage(float);
    void updateUI();
    void onUpdatePrice();

private:
    int m_priceUpdateHandle = 0;
};
