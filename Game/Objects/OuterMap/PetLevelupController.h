#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

class AreaBase;
class CPetSystemLevelupContext;

/// Levels up what the pet scripts know the levels of.
class PetLevelupController : public IFeatureLevelupCallback
{
public:
    ~PetLevelupController() override;

    int getMaxLevel();
    CPetSystemLevelupContext* getLevelupContext() const { return m_context.get(); }
    AreaBase* getDummyAreaBase();

    void parseLevelUp(const char* jsonText, int length);
    void parseLevelUpData(const char* text, int length);
    void addLevelupData(const char* key, int value);
    void setCurrentLevel(int level);

    bool isFeatureUnlocked() const override { return true; }

protected:
    /// The method of the farm actions that tell of payments.
    explicit PetLevelupController(const char* method);
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

    engine::Ref<CPetSystemLevelupContext> m_context;

private:
    const char* m_method;
};
