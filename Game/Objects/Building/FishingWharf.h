#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"

/// The wharf from which the player goes fishing.
class FishingWharf : public OuterAreaBase
{
public:
    /// Null without its layout.
    static FishingWharf* create();
    /// The one on the home farm, null when there is none.
    static FishingWharf* sharedInstance();
    bool init() override;

    /// Goes fishing with a hook or a net; 0 keeps the present one. Says what is missing when the player can't yet.
    static void tryEnterFishing(int hookId);
    /// Fishing has been unlocked.
    void resetWharfImage();
    engine::Node* getSprite() const { return getBuildingNode(); }

    void onEnter() override;
    void onExit() override;
    std::string getBuildingName() override { return "fish_birdge"; }
    bool loadBuildingSkin() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override;
    void onClickedIfLocked() override {}
    void onClickedIfUnlocked() override;
};
