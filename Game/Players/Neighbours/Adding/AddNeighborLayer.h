/*
 * Declares a panel that is also the listener of its own layout animations. onEnter registers it
 * for them and onExit takes it off again, and close first removes it from the game scene's
 * registry by name.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Common/BackKey/CPanel.h"

class CommunityNeighborsLayer;

/// The panel with the ways to add neighbours. It opens on the farm id.
class AddNeighborLayer : public Zentik::CPanel, public engine::AnimationDelegate
{
public:
    static AddNeighborLayer* create();
    AddNeighborLayer();
    ~AddNeighborLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

    engine::Point getDriftBottlePos() const { return {}; }

protected:
    bool initBtns();
    void updateTipPos(int method);
    void showByFarmId();
    void adjustIconSize(engine::Node* icon);
    void playAnim(const char* name);
    void onMenuPressed(engine::Object* sender);

private:
    // Null before a page is shown or when the content area is missing.
    CommunityNeighborsLayer* getFarmIdPage() const;

    engine::Weak<engine::Node> m_methodMenu;
    engine::Weak<engine::Node> m_contentHolder;
    engine::Weak<engine::Node> m_tipArrow; ///< points at the chosen way
    // Owned, so it lasts as long as the panel; init fails without one.
    engine::Ref<engine::AnimationManager> m_animations;
};
