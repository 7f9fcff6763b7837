#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Tip/CTapTipsShowAll.h"

/// Holds a scrolling list of hints and shows the full text of the tapped one.
class CScroolTipsViewNode : public engine::Node, public engine::TouchDelegate, public CTapTipsShowAll
{
public:
    static CScroolTipsViewNode* create();

    void onEnter() override;
    void onExit() override;
    virtual bool getTouchMoved() const { return m_touchMoved; }
    virtual void setTouchMoved(bool moved) { m_touchMoved = moved; }
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    /// Who makes the list records its rows here.
    std::vector<TapTipsNode>& getTapNodes() { return m_tapNodes; }

private:
    bool m_touchMoved = false;
};
