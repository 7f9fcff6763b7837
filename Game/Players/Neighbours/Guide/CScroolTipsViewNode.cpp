/*
 * Turns taps on a scrolling list into full-text tips. A touch is claimed only if it begins inside
 * the node on a row with text; a move marks it as scrolling, and a touch that ends unmarked shows
 * the tip.
 */
#include "Game/Players/Neighbours/Guide/CScroolTipsViewNode.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/UI/Panel/ContainsTouch.h"

CScroolTipsViewNode* CScroolTipsViewNode::create()
{
    return engine::make<CScroolTipsViewNode>();
}

void CScroolTipsViewNode::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
}

void CScroolTipsViewNode::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool CScroolTipsViewNode::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!containsTouchLocation(touch, this))
        return false;
    // Clears the mark of the previous touch; a list scrolled once would otherwise ignore later
    // taps.
    setTouchMoved(false);
    const TapTipsNode* const hint = getTapedTipNode(touch);
    return hint && !hint->text.empty();
}

void CScroolTipsViewNode::ccTouchMoved(engine::Touch*, engine::Event*)
{
    setTouchMoved(true);
}

void CScroolTipsViewNode::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!getTouchMoved())
        showTapTips(touch, engine::Director::instance()->getRunningScene());
}

void CScroolTipsViewNode::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    setTouchMoved(false);
}
