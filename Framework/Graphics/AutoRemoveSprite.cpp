/*
 * Keeps a shared list of the sprites on stage, filled on entering and thinned on leaving or
 * destruction, so that one static call can remove them together.
 */
#include "Framework/Graphics/AutoRemoveSprite.h"

#include "Framework/Graphics/RecordedNodes.h"

std::vector<AutoRemoveSprite*> AutoRemoveSprite::recordedSprites;

AutoRemoveSprite::~AutoRemoveSprite()
{
    unrecord(recordedSprites, this);
}

void AutoRemoveSprite::onEnter()
{
    engine::Sprite::onEnter();
    if (isOnStage())
        record(recordedSprites, this);
}

void AutoRemoveSprite::onExit()
{
    engine::Sprite::onExit();
    unrecord(recordedSprites, this);
}

void AutoRemoveSprite::clearRecordedSprites()
{
    removeRecorded(recordedSprites);
}
