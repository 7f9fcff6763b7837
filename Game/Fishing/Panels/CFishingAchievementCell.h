#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Object;
class Touch;
}
class CFishConfig;
class CFishingAchievementLayer;

/// Places on a species' card beside which tips appear.
enum FISH_TIP_TYPE : int
{
    FISH_TIP_HOOK = 0,
    FISH_TIP_CAUGHT = 2,
    FISH_TIP_BEST_CATCH = 3,
    FISH_TIP_BIGGEST_CATCH = 4
};

/// One species' card in the fishing book.
class CFishingAchievementCell : public engine::Node, public engine::has_slots
{
public:
    /// Takes the card's nodes over.
    static CFishingAchievementCell* create(engine::Node* card, CFishingAchievementLayer* book);

    CFishingAchievementCell();
    ~CFishingAchievementCell() override;

    void onEnter() override;
    void onExit() override;

    void setFishConfig(CFishConfig* config, bool animate);
    CFishConfig* getFishConfig() const;
    void clearCell();
    /// -1 elsewhere, 0 the hook, 1 the records.
    int touchInCell(engine::Touch* touch);
    /// In the world.
    engine::Point getTipDisplayPos(FISH_TIP_TYPE type);
    bool hasGotReward();
    /// Turns the picture to the reward, or back to the fish.
    void fishPanelStartTurn(bool back);
    void getReward(engine::Object* sender);

protected:
    void fishPanelMiddleTurn();
    void fishPanelEndTurn();
    void internetImageReady(const char* path, const char* name, const char* kind);
};
