#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

/// Guards the touches around the open quick seed picker: a drag moves the farm, a tap closes the picker.
class PriorityNode : public engine::Node, public engine::TouchDelegate, public CActionToSysBar
{
public:
    static PriorityNode* node();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;

private:
    /// False when it isn't open.
    bool closePicker();

    bool m_moved = false; ///< the finger, since it came down
};
