#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Offers/GemTree/RcTreeData.h"
#include "Game/Offers/GemTree/RcTreeSetting.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Sprite;
}

class CAllLuckyPackageContexts;
class CFirstTimesPurchasePromotionContext;
class CSalePackage;
class CSalePackageContext;
class CSingleItemPromotionContext;
class CStoreItemPromotionContext;
class QMAlertWindow;
class ShopData;

enum PromotionType : int
{
    kInvaildPromotion = -1,
    kRCPromotion = 0,
    kPackageNovicePromotion = 1,
    kFourNovicePromotion = 2,
    kPackagePromotion = 3,
    kSingleItemPromotion = 4,
    kRcTreePromotion = 5,
    kLuckyPackagePromotion = 6,
    kDiyPackagePromotion = 7,
    kSpecialPromotion = 8,
    kBonusDiscountPromotion = 9
};

/// Knows which offer the player sees, counts its time down, and completes the purchases.
class CPromotionController : public engine::Object, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    CPromotionController();
    ~CPromotionController() override;

    virtual int getPurchasedTimes() const { return m_purchasedTimes; }
    virtual void setPurchasedTimes(int value) { m_purchasedTimes = value; }
    virtual bool getIsRCPromotionPopup() const { return m_isRCPromotionPopup; }
    virtual void setIsRCPromotionPopup(bool value) { m_isRCPromotionPopup = value; }
    virtual bool getIsRCPromotionIcon() const { return m_isRCPromotionIcon; }
    virtual void setIsRCPromotionIcon(bool value) { m_isRCPromotionIcon = value; }
    virtual bool getIsFirstPromotionPopup() const { return m_isFirstPromotionPopup; }
    virtual void setIsFirstPromotionPopup(bool value) { m_isFirstPromotionPopup = value; }
    virtual bool getIsFirstPromotionIcon() const { return m_isFirstPromotionIcon; }
    virtual void setIsFirstPromotionIcon(bool value) { m_isFirstPromotionIcon = value; }
    /// Seconds.
    virtual int getPromotionNotifyInterval() const { return m_promotionNotifyInterval; }
    virtual void setPromotionNotifyInterval(int value) { m_promotionNotifyInterval = value; }
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    CStoreItemPromotionContext* getStoreItemPromotionContext() const { return m_storeItem.get(); }
    CFirstTimesPurchasePromotionContext* getFirstTimesPurchasePromotionContext() const { return m_firstTimes.get(); }
    CSalePackageContext* getSalePackageContext() const { return m_salePackages.get(); }
    CSingleItemPromotionContext* getSingleItemPromotionContext() const { return m_singleItem.get(); }
    /// The offer that lowers the item's price now, or null.
    CSingleItemPromotionContext* findItemOffer(int itemId) const;
    CAllLuckyPackageContexts* getLuckyPackageContexts() const { return m_luckyPackages.get(); }
    void resetLuaStateInited() {}

    // What the HUD shows

    /// 0 for nothing, 1 for the discount on the first purchase, 2 for another one.
    int getRCPromotionWillPopup();
    int getRCPromotionWillShowIcon();
    engine::Sprite* getSpeicialPromotionIcon();
    std::string getSpeicialPromotionString();
    void updatePromotionBtnAfterPurchase();

    // What is on offer

    PromotionType autoChoosePromotion();
    PromotionType getPromotionType() const { return m_promotionType; }
    static bool ifDiyPromotionValid();
    static bool ifBonusDiscountValid();
    static bool checkPromotionWithinLua();
    static bool isInBGroup();
    bool isNovicePromotionAvailable();
    bool isNovicePackageAvailable();
    bool isPackagePromotionAvailable();
    bool isPackagePromotionAvailable(int packageId);
    bool getIfSpecialPromotionValid();
    bool isPromotionValid();
    /// True at most once in each round of the offer.
    bool isAutoShowFourNovicePromotion();
    int64_t getFourNovicePromotionCountTimes();
    int64_t getPackageNovicePromotionCountTimes();
    int64_t getRcTreePromotionCountTime() const { return 0; }
    double getFourNovicePromotionBeginDate();
    void setFourNovicePromotionBeginDate(double time);
    double getFourNovicePromotionLastShowDate();
    void setFourNovicePromotionLastShowDate(double time);
    void setFourNovicePromtCycleTimeServerConfig(int64_t seconds) { m_fourNoviceCycleTime = seconds; }
    void setFourNovicePromtCountTimeServerConfig(int64_t seconds) { m_fourNoviceCountTime = seconds; }

    // Countdowns

    void startPromotionCountDown(PromotionType type);
    void stopPromotionCountDown(PromotionType type);
    void promotionCountDown(float);
    /// Empty when there is none.
    std::string getDiscountRemainTime(PromotionType type);
    void getSpecialPromotionNearestDeadline(PromotionType& type, int64_t& deadline, int& index);
    int64_t getSpecialPromotionEndTime();
    void getPopPromotionTypeAndIndex();
    PromotionType getPopPromotionTypeName() const { return m_popType; }
    int getPopPromotionIndex() const { return m_popIndex; }

    // The panels that scripts draw

    void onCallSPecialPromotionLayer();
    static void closeDiscountLayer();
    static void discountLayerPageChanged();
    static bool isLuaEnabled();

    // Purchases

    void purchaseSpecialRC(ShopData* pack);
    void purchaseSalePackage(CSalePackage* package);
    void requestPurchaseSalePackage(CSalePackage* package);
    void onPurchasedSuccessfully(const std::string& productId, int quantity, const std::string& kind, int storeId);
    void onPurchasedDiySuccessfully(int storeId, const std::string& payload);
    void onPurchasedSigleItemSuccessfully(const std::string& productId, int quantity, const std::string& kind,
                                          int storeId);
    void onPurchasedLuckyPackageSuccessfully(const std::string& productId, int quantity, const std::string& kind,
                                             int storeId);
    bool onPurchasedPiggyBank(int storeId, const std::string& payload);
    /// What a pack gives, with the discount.
    int getProductQuantity(const char* productId, int storeId);
    int getBonusOfPromotion(int storeId);
    /// Null for none.
    CSalePackage* getSalePackage(const char* productId, int storeId);
    /// -1 for none.
    int getSalePackageIapId(int packageId);
    void addSalePackageToGiftBox(CSalePackage* package);
    void addSingleProductOfDiy(int itemId, int count);
    void tipGetPackage(const char* text);
    void gotoGiftBox(engine::Object* sender);
    void closeTip(engine::Object*) {}
    void trackPurchaseSuccess(int storeId);
    void updatePurchaseTime(int storeId);

    // The tree that yields premium currency

    void addRcTreeSetting(const RcTreeSetting& setting);
    void clearRcTreeData();
    void setRcTreeData(const RcTreeData& data);
    /// These two may be null.
    RcTreeSetting* getRcTreeSetting();
    RcTreeData* getRcTreeData();
    bool IsRcTreeDataValid();
    bool isNewRCTree() const { return m_rcTreeProductId == newRcTreeId; }
    bool isShowRcTreePromotion();
    bool isRcTreePromotionValid();
    /// True at most once a day.
    bool isAutoShowRcTreePromotion();
    double getRcTreeAutoShowTime();
    void setRcTreeAutoTime(double time);
    double getRcTreeLastCollectTime();
    void setRcTreeLastCollectTime(double time);
    void collectRcTree();
    void onPurchasedrcTreeSuccessfully(const std::string& productId, int quantity, const std::string& kind,
                                       int storeId);
    void onPurchesedRcTreeRenewalSuccessfully(const std::string& productId, int quantity, const std::string& kind,
                                              int storeId);

protected:
    void resetFourNoviceValideTime();
    static void compareEndTime(PromotionType& type, int64_t& remaining, int64_t& deadline, PromotionType otherType,
                               int64_t otherRemaining, int64_t otherDeadline);

private:
    /// The seconds that an offer still lasts, while they are counted.
    struct CountDown
    {
        bool isActive = false;
        int64_t secondsLeft = 0;
    };
    /// What was bought, as the tag of the window that says so.
    enum AlertTag : int
    {
        AlertRcTree = 5,
        AlertLuckyPackage = 6,
        AlertPackage = 8
    };
    static constexpr int newRcTreeId = 590048;

    /// Null for what has none of its own.
    CountDown* getCountDown(PromotionType type);
    /// One second less. False when it doesn't run.
    static bool countDown(CountDown& count);
    bool isCountingDown() const;
    void countPackages();
    /// These two answer whether the offer has just ended.
    bool countRCDiscount();
    bool countNoviceOffer(PromotionType type);
    void countSpecialOffer();
    /// Counts a package that scripts sold, and says that it has come.
    void onPackagePurchased(int storeId);
    /// In a window that leads to the gift box.
    void sayWhereItIs(const std::string& name, AlertTag bought);
    /// On the device.
    static void storeTime(const char* key, double time);

    int m_purchasedTimes = 0;
    bool m_isRCPromotionPopup = false;
    bool m_isRCPromotionIcon = false;
    bool m_isFirstPromotionPopup = false;
    bool m_isFirstPromotionIcon = false;
    int m_promotionNotifyInterval = 300;
    std::unique_ptr<CStoreItemPromotionContext> m_storeItem;
    std::unique_ptr<CFirstTimesPurchasePromotionContext> m_firstTimes;
    std::unique_ptr<CSalePackageContext> m_salePackages;
    std::unique_ptr<CSingleItemPromotionContext> m_singleItem;
    std::unique_ptr<CAllLuckyPackageContexts> m_luckyPackages;
    std::vector<RcTreeSetting> m_rcTreeSettings;
    RcTreeData m_rcTreeData;
    int m_rcTreeProductId = newRcTreeId;
    PromotionType m_promotionType = kInvaildPromotion;
    int64_t m_fourNoviceCycleTime = 0; ///< seconds between two rounds
    int64_t m_fourNoviceCountTime = 0; ///< seconds of a round
    CountDown m_rcDiscount;
    CountDown m_packages;
    CountDown m_novicePackage;
    CountDown m_fourNovice;      ///< its seconds are -1 between two rounds
    int m_secondsToReminder = 0; ///< of the discount on packs
    bool m_isSpecialCounted = false;
    int64_t m_specialEndTime = 0;
    PromotionType m_specialType = kInvaildPromotion; ///< which of the special offers ends next
    PromotionType m_popType = kInvaildPromotion;
    int m_popIndex = -1;
};
