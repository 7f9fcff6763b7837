#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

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
    void onLevelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    void onWillCraft(int itemId) override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    bool savesBeforeLevelup() const override { return true; }

private:
    engine::Weak<SkillLevelUpCxt> m_context;
};
