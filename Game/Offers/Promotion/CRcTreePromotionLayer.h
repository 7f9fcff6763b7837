/*
 * Declares the promotion page for the tree, which plugs into PromotionPage through its overrides
 * and reports no time limit, although it can still tell the time left.
 */
#pragma once

#include "Game/Offers/Promotion/PromotionPage.h"

/// The page of the tree that yields premium currency.
class CRcTreePromotionLayer : public PromotionPage
{
public:
    static CRcTreePromotionLayer* getInstance();
    /// It stays on offer.
    static int64_t getLongestEndTime() { return 0; }
    static bool ifHasNoTimeLimited() { return true; }

    bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    std::string getTitleString() override;
    bool isTimeLimited() override { return false; }
    // Seconds until the setting's start plus its duration, never below 0.
    int getTimeLeft() override;
    /// "71:59:59", or "3 Day: 0: 0: 0".
    std::string getTimeString();
    bool isPurchaseTimesLimited() override { return false; }
    int getPurchaseTimes() override { return 0; }
    std::string getPurchaseConfirmMsg() override;
    void buy() override;
    void setNewPrice(const char* text) override;
    void setOldPrice(const char* text) override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;

protected:
    // May be null, so check it wherever initWithRootNode has not just done so.
    ShopData* getShownPack() override;
    // Needs a setting, and setPriceLabel needs a pack too.
    void setPackageItemPanel();
    void setPriceLabel();
};
