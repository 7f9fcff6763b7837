#pragma once

#include "Game/Common/CObjectScheduler.h"
#include "Game/Common/CSearchHistory.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Fishing/CFishingBaitTrader.h"
#include "Game/Fishing/CFishingContext.h"

namespace Zentik
{
class IDataObject;
}
class CFish;
class CFishConfig;
class CFishhook;
struct PayMethod;

/// Is told each second while fishing chances recover.
class CFishingUIDelegate
{
public:
    virtual ~CFishingUIDelegate() = default;
    virtual void updateFishingChanceCountDownLabel() = 0;
};

/// The rules of fishing, from the cast to the barn.
class CFishingController : public CObjectScheduler, public CSearchHistory
{
public:
    CFishingController();
    ~CFishingController() override;

    CFishingContext* getContext() { return &m_context; }
    CFishingBaitTrader* getTrader() { return &m_trader; }
    CFishingUIDelegate* getUIDelegate() const { return m_uiDelegate; }
    void setUIDelegate(CFishingUIDelegate* delegate) { m_uiDelegate = delegate; }

    // A visit to the pier

    void preFishing();
    /// The player leaves the pier.
    void postFishing();
    void changeCurrRod(int id);
    void changeCurrHook(int id);

    // A cast

    void startFishing();
    void tryCatchFish();
    void onFishCaught();
    CFish* randomFishByHook(CFishhook* hook);
    float randomFishWeight(CFish* fish);
    bool randomFishingReward(CFish* fish);
    void decreaseFishChance(CFishhook* hook, int fishId);
    void requestStartFishing();
    void requestCaughtFish();

    // Chances come back while the schedule runs

    void decreaseFishingChance();
    void startFishingChanceSchedule();
    void endFishingChanceSchedule();
    void updateFishingChanceCountDown(float = 0);

    // What the hooks can catch

    void parseFishPool(Zentik::IDataObject* pools);
    void updateFishPool(CFishhook* hook, Zentik::IDataObject* pool);
    bool checkIfNeedUpdateFishPool(CFishhook* hook);
    void requestUpdateFishPool(int hookId);

    // Net fishing

    bool isNetFishingUnlocked() const { return m_isNetFishingUnlocked; }
    void setNetFishingUnlocked(bool unlocked) { m_isNetFishingUnlocked = unlocked; }
    /// The scene shows nets in place of rods.
    bool isNetFishState() const { return m_isNetFishState && m_isNetFishingUnlocked; }
    void setNetFishState(bool on) { m_isNetFishState = on; }
    bool isNetFishing();
    int64_t getNetFishEndTime();
    int getAllNetFishTimes();
    void changeCurrNet(int id);
    void changeCurrFloat(int id);
    void requestChangeNet(int id);
    void requestChangeFloat(int id);
    void requestStartNetFishing();
    void requestStartNetBoost();
    void requestCollectNetFishRewardsASync();
    void requestCollectNetFishRewardsSync();
    /// Takes the catch in: at once when it is known, else when the server names it.
    void collectNetFish();
    /// Collects the net if it is time.
    void popNetFishingFinishedLayer();
    void skipNetFishByOp(int op);

    // Purchases and rewards

    /// Buys a net while the scene shows nets. False for an unknown item.
    bool buyRod(int id);
    /// For the price that the player was shown.
    bool buyRod(int id, const PayMethod& price);
    void requestBuyRod(int id);
    void requestBuyNet(int id);
    void buyChance();
    void requestBuyChance();
    void getAchievementReward(int fishId);
    void requestGetAchievementReward(int fishId);
    void getFishingReward(QMUtils::StoreItemType type, int amount, int itemId);
    struct SpecialReward
    {
        QMUtils::StoreItemType type = QMUtils::StoreItemTypeInvalid;
        int count = 0;
        int itemId = 0;
    };
    /// What some catches of a species bring. Its count is 0 for none.
    static SpecialReward getSpecialReward(const CFishConfig& species);

    // Sounds, word pictures and the marine lab

    void playSoundEffect(const char* file);
    bool isThereLocalizableFishWordRes();
    void loadFishWordRes();
    void unloadFishWordRes();
    void showMarineLabUI();
    void showMarineLabSkillIntroLayer(const char* skill);

    // Bait

    void requestTradeBait(int productId, int count);
    void addFavoriteFishBait(int id);
    void removeFavoriteFishBait(int id);
    bool isFavoriteFishBait(int id);
    bool hasFavoriteFishBait();
    void saveFavorite();

private:
    /// The words of the catch, in the player's language if there are any.
    std::string getFishWordSheet();

    bool m_isNetFishingUnlocked = false;
    bool m_isNetFishState = false;
    CFishingContext m_context;
    CFishingBaitTrader m_trader;
    bool m_isChanceScheduleRunning = false;
    CFishingUIDelegate* m_uiDelegate = nullptr;
};
