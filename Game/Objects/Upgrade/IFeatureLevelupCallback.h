#pragma once

#include "Library/Util/Lasting.h"

#include <string>
#include <vector>

struct UpgradeCond;

/// What a feature answers and does when it is levelled up in the upgrade panel. Features book what the player pays, and
/// tell the server.
class IFeatureLevelupCallback
{
public:
    IFeatureLevelupCallback();
    virtual ~IFeatureLevelupCallback();
    IFeatureLevelupCallback(const IFeatureLevelupCallback&) = delete;
    IFeatureLevelupCallback& operator=(const IFeatureLevelupCallback&) = delete;

    // Items that the player puts in: from the gift box, the barn and the lab barn, or bought with premium currency

    virtual bool useGiftForLevelup(int itemId, int count) = 0;
    virtual bool useBarnItemForLevelup(int, int) { return false; }
    virtual bool useLabStoreItemForLevelup(int, int) { return false; }
    virtual bool buyItemForLevelup(int itemId, int count) = 0;
    virtual bool buyItemForLevelup(int itemId, int count, bool levelupNow) = 0;
    /// Pays for all that is missing.
    virtual bool levelupBySpendRC(int amount) = 0;
    virtual bool skipEventByRc(const char*, int) { return false; }
    virtual bool usCoinsForLevelup(int) { return false; }
    /// The open upgrade panel follows what was put in.
    static void tellPanel(int itemId, int count);

    /// The feature has its new level.
    virtual void onLevelup() = 0;
    /// How many of the item went into all levels up to now.
    virtual int itemConsumedInLevelUp(int itemId) = 0;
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
};
