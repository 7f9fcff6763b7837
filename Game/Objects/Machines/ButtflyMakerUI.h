#pragma once

#include "Game/Objects/Machines/AnimatedMakerUI.h"

/// A butterfly house drawn from an animated layout. Until it is built it only shows its site.
class ButtflyMakerUI : public AnimatedMakerUI
{
public:
    explicit ButtflyMakerUI(AreaData* record) : AnimatedMakerUI(record, {72, 124}) {}
    static bool isCCBIExist(int itemId) { return hasLayout(itemId); }

    /// The construction has ended.
    void playUpgradeAnimation() { AnimatedMakerUI::play("upgrade"); }

    void createMakerUI() override;
    void createIncompleteMakerUI() override;

protected:
    void play(const char* sequence) override;
};
