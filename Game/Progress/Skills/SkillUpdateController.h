#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <initializer_list>
#include <string>
#include <utility>

class SkillLevelUpCxt;

/// Levels up a skill and reports every delivered material.
class SkillUpdateController : public IFeatureLevelupCallback
{
public:
    static SkillUpdateController* shared_instance();

    /// Opens the upgrade panel. The script keeps the context; null shows the current one again.
    void showLevelUp(SkillLevelUpCxt* context);
    /// Forgets the context.
    void clear();

    bool useGiftForLevelup(int itemId, int count) override;
    bool useBarnItemForLevelup(int itemId, int count) override;
    bool useLabStoreItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count, bool levelupNow) override;
    bool levelupBySpendRC(int amount) override;
    bool skipEventByRc(const char* event, int count) override;
    bool usCoinsForLevelup(int coins) override;
    void onLevelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    void onWillCraft(int itemId) override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

private:
    /// Tells the server. The texts say what was delivered.
    void save(const char* type, std::initializer_list<std::pair<const char*, std::string>> delivery, int itemId = 0,
              int count = 1);
    /// False without a context. What completes the level ends it.
    bool deliver(const char* type, const std::string& item, int count);
    bool deliverOwnItem(const char* type, int itemId, int count);

    engine::Weak<SkillLevelUpCxt> m_context;
};
