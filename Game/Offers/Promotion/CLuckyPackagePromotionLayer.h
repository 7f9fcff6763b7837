/*
 * Declares a promotion page that holds several offers side by side in a paged scroll view and
 * answers for the one in view. m_page is the shared state: getCurrentOffer reads it to find the
 * offer, while m_leaves keeps the ids and price labels of the leaves. As a ScrollViewDelegate the
 * page can be told when the view moves and when it has come to rest.
 */
#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/Offers/Promotion/PromotionPage.h"

#include <vector>

class CLuckyPackageContext;
class CPageScrollView;

/// The page of lucky packages, one leaf for each.
class CLuckyPackagePromotionLayer : public PromotionPage, public engine::ScrollViewDelegate
{
public:
    static CLuckyPackagePromotionLayer* getInstance();
    static int64_t getLongestEndTime();
    static bool ifHasNoTimeLimited();

    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void menuCallBack(engine::Object* sender);

    std::string getTitleString() override;
    bool isTimeLimited() override;
    int getTimeLeft() override;
    bool isPurchaseTimesLimited() override;
    int getPurchaseTimes() override;
    std::string getPurchaseConfirmMsg() override;
    void buy() override;
    void showDesiredItem(int itemId) override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;

protected:
    ShopData* getShownPack() override;
    void setCurrentRoot();
    void onTipsButtonClicked();
    void addDescLabel();

private:
    /// The offer of a leaf, found anew each time, since the server's data may have come again.
    CLuckyPackageContext* getOffer(int page) const;
    // Reads m_page at the time of the call, so a change of page changes the answer at once.
    CLuckyPackageContext* getCurrentOffer() const { return getOffer(m_page); }
    engine::Node* getProductArea(int page) const;
    void addPage(int page, CLuckyPackageContext& offer);
    void addPrices(engine::Node& background, CLuckyPackageContext& offer);
    void addProduct(engine::Node& background, int page, CLuckyPackageContext& offer);
    void addTipsButton();
    void setUpButton(int tag, bool enabled);

    // Keeps ids and not a pointer to the offer, so a leaf outlasts a reload of the offers. The
    // labels are weak and must be tested before use.
    struct Leaf
    {
        int promotionId;
        int storeId;
        engine::Weak<engine::Label> newPrice;
        engine::Weak<engine::Label> oldPrice;
    };
    std::vector<Leaf> m_leaves;
    engine::Weak<CPageScrollView> m_pages;
    int m_page = 0;
};
