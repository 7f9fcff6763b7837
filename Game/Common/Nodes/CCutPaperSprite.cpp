/*
 * Gives the members of CCutPaperSprite bodies that ignore their arguments and run NOT_BUILT_YET;
 * both create functions end in null, so callers have to check the result.
 */
#include "Game/Common/Nodes/CCutPaperSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

CCutPaperSprite* CCutPaperSprite::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CCutPaperSprite* CCutPaperSprite::createWithSpriteFrame(engine::SpriteFrame*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CCutPaperSprite::CCutPaperSprite()
{
    NOT_BUILT_YET;
}

void CCutPaperSprite::setCutPaperMode(bool)
{
    NOT_BUILT_YET;
}

void CCutPaperSprite::setColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CCutPaperSprite::draw()
{
    NOT_BUILT_YET;
}
