#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include <string>

namespace Zentik
{
class IDataObject;
}
class AreaBase;
class CruiserLevelupContext;

/// Levels up the cruiser in the common upgrade panel.
class CruiserLevelupController : public IFeatureLevelupCallback
{
public:
    static CruiserLevelupController* sharedInstance();
    CruiserLevelupController();
    ~CruiserLevelupController() override;

    /// Opens the upgrade panel when there is a next level.
    void tryLevelUp();
    int getMaxLevel();
    CruiserLevelupContext* getLevelupContext() const { return m_context.get(); }
    AreaBase* getDummyAreaBase();

    void onLevelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    std::string getLevelupSubtitle() const override;
    bool isFeatureUnlocked() const override;

    /// Requirements, rewards and progress. Anything but a dictionary changes nothing.
    void parseLevelUp(Zentik::IDataObject* document);
    void forget();

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

private:
    engine::Ref<CruiserLevelupContext> m_context;
};
