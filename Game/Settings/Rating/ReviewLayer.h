#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Panel/QMLayer.h"

#include <string>

/// Asks once for one to five stars, and then leads to the store or to the help desk.
class ReviewLayer : public Zentik::QMLayer, public engine::MemberAssigner
{
public:
    /// Puts it into the popup queue, once for each player.
    static void showReviewLayer();
    /// Null when the layout lacks a button.
    static ReviewLayer* create();
    ReviewLayer();

    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    bool initPanel() override;
    bool initMenu() override;
    void onMenuPressed(engine::Object* sender);
    void onStarTapped(engine::Object* tap);
    void showNextPage(float);

private:
    /// Lights the stars of one page up to the chosen one.
    void lightStars(const std::string& page);

    LayoutMembers m_nodes;
    int m_star = -1;            ///< from 0; -1 before the player has chosen
    bool m_isConfirmed = false; ///< the next page comes soon
};
