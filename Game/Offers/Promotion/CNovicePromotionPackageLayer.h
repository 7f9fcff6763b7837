/*
 * Declares the promotion page for a single CSalePackage. The static methods answer questions about
 * the package without a page being set up, while the others work on m_package and so need
 * initWithRootNode first. getInstance may return null, so test its result.
 */
#pragma once

#include "Game/Offers/Promotion/PromotionPage.h"

class CSalePackage;

/// The page of the package for new players.
class CNovicePromotionPackageLayer : public PromotionPage
{
public:
    static CNovicePromotionPackageLayer* getInstance();
    static int64_t getLongestEndTime();
    static bool ifHasNoTimeLimited();

    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    std::string getTitleString() override;
    bool isTimeLimited() override;
    int getTimeLeft() override;
    bool isPurchaseTimesLimited() override;
    int getPurchaseTimes() override;
    std::string getPurchaseConfirmMsg() override;
    void buy() override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;

protected:
    ShopData* getShownPack() override;
    void addDiscountInfoLabel();
    void setPackageItemPanel();
    void setPriceLabel();

private:
    void addOldPrice(engine::Node* area, const std::string& price);
    void addSparkles();

    // Null until initWithRootNode has found a package, which is why the queries test it.
    engine::Ref<CSalePackage> m_package;
};
