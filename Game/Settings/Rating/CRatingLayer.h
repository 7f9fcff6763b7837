#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Panel/QMLayer.h"

/// Asks the player to rate now, later or never. For the popup queue.
class CRatingLayer : public Zentik::QMLayer, public engine::MemberAssigner
{
public:
    /// Null when the layout lacks a button.
    static CRatingLayer* create();
    CRatingLayer();

    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    bool initPanel() override;
    bool initMenu() override;
    void onMenuPressed(engine::Object* sender);

private:
    LayoutMembers m_nodes{"description", "menuItemNow", "menuItemLater", "menuItemNever", "menuItemClose"};
};
