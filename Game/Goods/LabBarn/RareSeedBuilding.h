#pragma once

#include "Game/Goods/LabBarn/LabState.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"

#include <string>

class BubbleAboveArea;

/// The rare-seed building on the map, where close friends can help.
class RareSeedBuilding : public OuterAreaBase
{
public:
    static RareSeedBuilding* create();

    RareSeedBuilding();
    ~RareSeedBuilding() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    std::string getBuildingName() override { return "rare_seed"; }
    bool loadBuildingSkin() override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
    void openUI();

    /// Plays what has changed since the last call.
    void updateRareSeedBuilding();

    // The bubble that offers help on a close friend's farm

    void checkCanBeHelped();
    void showBubble();
    void removeBubble() override;
    void onClickHelp(engine::Object* sender);
    void buddyHelped(int times, int allowed);

private:
    void play(const char* sequence);

    LabState lab;
    engine::Ref<BubbleAboveArea> helpBubble;
    engine::Weak<engine::Node> bubbleParent;
    float bubbleScale = 0;
};
