#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

/// A bubble with a road item's name, price and landscape limit. Any touch closes it.
class HUDRoadsPopTip : public engine::Node, public engine::TouchDelegate
{
public:
    static HUDRoadsPopTip* create(int itemId);
    using engine::Node::init;
    bool init(int itemId);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    engine::Ref<engine::Node> m_root; ///< of the layout
};
