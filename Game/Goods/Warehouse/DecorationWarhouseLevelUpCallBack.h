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

    bool useGiftForLevelup(int itemId, int count) override;
    bool useBarnItemForLevelup(int itemId, int count) override;
    bool useLabStoreItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count, bool levelupNow) override;
    bool levelupBySpendRC(int amount) override;
    void onLevelup() override {}
    int itemConsumedInLevelUp(int itemId) override;
    std::string getIconName() const override { return "warehouse_panel_icon4.png"; }
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

private:
    bool putIn(const char* from, int itemId, int count); ///< goods of a barn

    engine::Ref<CLevelupContext> levelupContext;
};
