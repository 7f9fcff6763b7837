#include "Game/UI/Menu/CDisabledMenuNode.h"

#include "Engine/Platform/NotBuiltYet.h"

CDisabledMenuNode::CDisabledMenuNode(const engine::Rect&, engine::Menu*)
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::enabledSelf()
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::disabledSelf()
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::enabledMenu(engine::Menu*)
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::popRect()
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::clearAllRect()
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::onEnter()
{
    NOT_BUILT_YET;
}

void CDisabledMenuNode::onExit()
{
    NOT_BUILT_YET;
}

bool CDisabledMenuNode::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}
