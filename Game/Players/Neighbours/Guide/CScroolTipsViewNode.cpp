#include "Game/Players/Neighbours/Guide/CScroolTipsViewNode.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/Util/GameUtil.h"

CScroolTipsViewNode* CScroolTipsViewNode::create()
{
    return engine::make<CScroolTipsViewNode>();
}

void CScroolTipsViewNode::onEnter()
{
    constexpr int priority = -255;
    Node::onEnter();
    engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, priority, true);
}

void CScroolTipsViewNode::onExit()
{
    engine::Director::instance()->getTouchDispatcher()->removeDelegate(this);
    Node::onExit();
}

bool CScroolTipsViewNode::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!containsTouchLocation(touch, this))
        return false;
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
