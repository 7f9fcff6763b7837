#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/QMLayer.h"

/// Asks once for one to five stars, and then leads to the store or to the help desk.
class ReviewLayer : public Zentik::QMLayer, public engine::MemberAssigner
{
public:
    /// Puts it into the popup queue, once for each player.
    static void showReviewLayer();
    /// Null when the layout lacks a button.
    static ReviewLayer* create();
    ReviewLayer();
    ~ReviewLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    bool initPanel() override;
    bool initMenu() override;
    void onMenuPressed(engine::Object* sender);
    /// At a point of the window.
    void onStarTapped(const engine::Point& point);
    void showNextPage(float);

    int m_star = -1; ///< from 0; -1 before the player has chosen
};
