/*
 * Gives the members of CLineShinningSprite bodies that run NOT_BUILT_YET and change no state of
 * their own; both create functions end in null, so callers have to check before they start or stop
 * any shinning.
 */
#include "Game/Common/Nodes/CLineShinningSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

CLineShinningSprite* CLineShinningSprite::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CLineShinningSprite* CLineShinningSprite::createWithSpriteFrame(engine::SpriteFrame*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CLineShinningSprite::CLineShinningSprite()
{
    NOT_BUILT_YET;
}

void CLineShinningSprite::startShinning(float, bool)
{
    NOT_BUILT_YET;
}

void CLineShinningSprite::scheduleShinning()
{
    NOT_BUILT_YET;
}

void CLineShinningSprite::unscheduleShinning()
{
    NOT_BUILT_YET;
}

void CLineShinningSprite::onShinningUpdate(float)
{
    NOT_BUILT_YET;
}

void CLineShinningSprite::draw()
{
    NOT_BUILT_YET;
}
