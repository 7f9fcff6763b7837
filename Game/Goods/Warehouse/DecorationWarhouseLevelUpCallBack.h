/*
 * Declares the decoration warehouse's answers to the general level-up procedure: fixed ones for
 * the icon and for being unlocked, computed ones for name and title. Payments go through the two
 * protected overrides.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

class CLevelupContext;

/// Books what the player pays for the decoration warehouse's next level.
class DecorationWarhouseLevelUpCallBack : public IFeatureLevelupCallback
{
public:
    explicit DecorationWarhouseLevelUpCallBack(CLevelupContext* context);
    ~DecorationWarhouseLevelUpCallBack() override;

    // For scripts; they do nothing.
    static DecorationWarhouseLevelUpCallBack* getDecorationWarhouseCallback(CLevelupContext*) { return nullptr; }
    static void purgeDecorationWarhouseCallback() {}

    virtual CLevelupContext* getLevelupContext() const;
    virtual void setLevelupContext(CLevelupContext* context);

    // Empty on purpose of the interface: this class has no step of its own to take when a level is
    // reached.
    void onLevelup() override {}
    std::string getIconName() const override { return "warehouse_panel_icon4.png"; }
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

private:
    // A counted reference, so the context stays alive as long as this callback points to it.
    engine::Ref<CLevelupContext> levelupContext;
};
