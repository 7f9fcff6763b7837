#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <string>

class AreaBase;
class CPetSystemLevelupContext;

/// Levels up the pet house in the common upgrade panel.
class CPetHouseLevelupController : public IFeatureLevelupCallback
{
public:
    static CPetHouseLevelupController* sharedInstance();
    CPetHouseLevelupController();
    ~CPetHouseLevelupController() override;

    /// Opens the upgrade panel when there is a next level.
    void tryLevelUp();
    int getMaxLevel();
    CPetSystemLevelupContext* getLevelupContext() const { return m_context.get(); }
    AreaBase* getDummyAreaBase();

    // What the pet scripts know

    void parseLevelUp(const char* jsonText, int length);
    void parseLevelUpData(const char* text, int length);
    void addLevelupData(const char* key, int value);
    void setCurrentLevel(int level);

    bool useGiftForLevelup(int itemId, int count) override;
    bool useBarnItemForLevelup(int itemId, int count) override;
    bool useLabStoreItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count, bool levelupNow) override;
    bool levelupBySpendRC(int amount) override;
    void onLevelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    std::string getLevelupSubtitle() const override;
    bool isFeatureUnlocked() const override;

private:
    engine::Ref<CPetSystemLevelupContext> m_context;
};
