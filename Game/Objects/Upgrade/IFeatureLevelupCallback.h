#pragma once

#include "Library/Util/Lasting.h"

#include <string>
#include <vector>

class CLevelupContext;
struct UpgradeCond;

namespace engine
{
class Dictionary;
}

/// What the player has given towards a feature's next level.
struct LevelupPayment
{
    const char* kind; ///< "use_gift", "use_barn", "use_sterilebox", "spend_rc", "use_basic" or "spend_all"
    std::string item; ///< its number, "coins" or the name of an event; empty when all that was missing is paid for
    int count;        ///< pieces, coins, or the premium currency that was paid for all

    bool isForAll() const { return item.empty(); }
    /// As texts for the server: {"type": "use_gift", "itemid": "3201", "itemnum": "2"}. The names are the feature's.
    engine::Dictionary* describe(const char* itemKey = "itemid", const char* countKey = "itemnum") const;
};

/// A feature that is levelled up in the upgrade panel. All features take the same payments; each tells the server by an
/// action of its own, and says what the panel shows.
class IFeatureLevelupCallback
{
public:
    IFeatureLevelupCallback();
    virtual ~IFeatureLevelupCallback();
    IFeatureLevelupCallback(const IFeatureLevelupCallback&) = delete;
    IFeatureLevelupCallback& operator=(const IFeatureLevelupCallback&) = delete;

    // What the player gives. The panel, or whoever holds the goods, has taken it already, and the context has counted
    // goods and coins. What completes the level leads to the next one. False when there is nothing to pay for.

    virtual bool useGiftForLevelup(int itemId, int count);
    virtual bool useBarnItemForLevelup(int itemId, int count);
    virtual bool useLabStoreItemForLevelup(int itemId, int count);
    /// For premium currency.
    virtual bool buyItemForLevelup(int itemId, int count);
    /// The same for a caller who knows whether the level is complete.
    virtual bool buyItemForLevelup(int itemId, int count, bool levelupNow);
    virtual bool usCoinsForLevelup(int coins);
    /// Premium currency stands for what is missing of an event, or for the "coins".
    virtual bool skipEventByRc(const char* event, int missing);
    /// Premium currency pays for all that is missing.
    virtual bool levelupBySpendRC(int amount);
    /// The open upgrade panel follows what was put in.
    static void tellPanel(int itemId, int count);

    /// The feature has its new level.
    virtual void onLevelup() = 0;
    /// How many of the item went into all levels up to now.
    virtual int itemConsumedInLevelUp(int itemId);
    /// For the conditions that only the feature can judge.
    virtual bool checkCondReached(UpgradeCond*) { return false; }
    virtual bool needShowUseMaterialTip() { return true; }
    virtual void onWillCraft(int) {}

    // What the panel shows

    virtual std::string getIconName() const = 0;
    /// The name, or its key.
    virtual std::string getName(bool asKey) const = 0;
    virtual std::string getLevelupTitle() const = 0;
    /// Empty for none.
    virtual std::string getLevelupSubtitle() const { return ""; }
    virtual bool isFeatureUnlocked() const = 0;

    /// All there are. What went into their levels counts as owned.
    static inline constinit Zentik::Lasting<std::vector<IFeatureLevelupCallback*>> mLevelUpCallBackVec;

protected:
    /// Whose next level is paid for. Null while there is none.
    virtual CLevelupContext* getPaidContext() const = 0;
    virtual void savePayment(const LevelupPayment& payment) = 0;
    /// Most tell the server of a payment after the level that it has completed.
    virtual bool savesBeforeLevelup() const { return false; }

    enum class Levelup
    {
        WhenComplete,
        Now,
        Not
    };
    /// Books a payment and tells the server. False without a context.
    bool pay(const LevelupPayment& payment, Levelup levelup = Levelup::WhenComplete);
    /// Goods of the player, which the panel shows.
    bool putIn(const char* kind, int itemId, int count);

    /// A farm action. Stories may hear of an item, and how many.
    static void saveLevelup(const char* method, engine::Dictionary* parameters, int storyItem = 0, int storyCount = 1);
    /// Where paying for all tells stories the level, and nothing else.
    static void saveLevelup(const char* method, const LevelupPayment& payment, int level);
};
