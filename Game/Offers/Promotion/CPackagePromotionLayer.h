#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/Offers/Promotion/PromotionPage.h"

namespace engine
{
class Array;
}

class CPackagePromotionCell;
class CPageScrollView;
class CSalePackage;

/// The page of packages: one leaf for each, which turn by themselves.
class CPackagePromotionLayer : public PromotionPage, public engine::ScrollViewDelegate
{
public:
    CPackagePromotionLayer();
    ~CPackagePromotionLayer() override;
    static CPackagePromotionLayer* getInstance();
    static int64_t getLongestEndTime();
    static bool ifHasNoTimeLimited();
    /// A page of its own, for who calls. It may show the packages that all players see. Null when there are none.
    static CPackagePromotionLayer* create(bool showAll);
    /// Null when there is none.
    static engine::Array* getSaleList(bool showAll);
    /// -1 for none.
    static int getTaggedPackageId();
    static bool isInABTestList(int packageId);

    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop) override;
    void setVisible(bool visible) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point& point) override;

    void setTitle(const char* title);
    std::string getTitleString() override;
    bool isTimeLimited() override;
    int getTimeLeft() override;
    bool isPurchaseTimesLimited() override;
    int getPurchaseTimes() override;
    std::string getPurchaseConfirmMsg() override;
    void buy() override;
    void preEntry() override {} ///< the cells take the pictures themselves
    void preClose() override;
    void showDesiredItem(int itemId) override;

protected:
    ShopData* getShownPack() override;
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

private:
    struct Cell
    {
        engine::Weak<CPackagePromotionCell> node;
        int itemId;
        int page;
    };

    void addPage(const CSalePackage& package, int page);
    void addPageCounter();
    void chooseCurrentPackage();

    engine::Ref<engine::Array> m_packages; ///< one on each leaf
    engine::Ref<CSalePackage> m_package;   ///< of the leaf that shows
    engine::Weak<CPageScrollView> m_pages;
    std::vector<Cell> m_cells;
    engine::Weak<engine::Label> m_discount;
    std::string m_title;
    bool m_showAll = false;
    bool m_turnsByItself = true;
};
