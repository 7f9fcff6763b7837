/*
 * Covers the crop side of Plant: entering and leaving the scene, touch, sprinklers, growth state
 * and the sprites and animations that go with it. The constructor and the enter and exit calls go
 * on to Plant, while the other methods end in Seed itself. The class is spread over this source
 * and those for fertilising and harvesting, so a method must be defined in just one of them or the
 * program will not link.
 */
#include "Game/MapObject/Plants/Seed.h"

#include "Engine/Platform/NotBuiltYet.h"

Seed::Seed(AreaData* record) : Plant(record)
{
    NOT_BUILT_YET;
}

Seed::~Seed() = default;

void Seed::onEnter()
{
    NOT_BUILT_YET;
    // The qualified name calls Plant's version directly. A bare onEnter() would come back to this
    // method and recurse without end.
    Plant::onEnter();
}

void Seed::onExit()
{
    NOT_BUILT_YET;
    // Keep this paired with the call in onEnter(), so that the base sees a leave for the enter it
    // was told about.
    Plant::onExit();
}

void Seed::addActiveParticleEffect()
{
    NOT_BUILT_YET;
}

// Does not go on to Plant::setObjectHighlight(), so work added there would not reach a Seed
// through this method.
void Seed::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void Seed::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Seed::playSkillEffect()
{
    NOT_BUILT_YET;
}

void Seed::stopSkillEffect()
{
    NOT_BUILT_YET;
}

void Seed::runBobbingAnimation(bool)
{
    NOT_BUILT_YET;
}

void Seed::stopPowderAnimation()
{
    NOT_BUILT_YET;
}

void Seed::playPowderAnimation()
{
    NOT_BUILT_YET;
}

int Seed::getCurrentState()
{
    NOT_BUILT_YET;
    return 0;
}

// As with Plant::getBubble(), the result can be null and must be tested.
BubbleAboveArea* Seed::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Seed::pollinate(MakerUI*)
{
    NOT_BUILT_YET;
}

void Seed::onTouchMoved(const AreaItem*)
{
    NOT_BUILT_YET;
}

void Seed::onTouchBegan(const AreaItem*)
{
    NOT_BUILT_YET;
}

int Seed::onTouchEnded(const AreaItem*)
{
    NOT_BUILT_YET;
    return 0;
}

void Seed::applySeed(int, bool)
{
    NOT_BUILT_YET;
}

void Seed::applySprinkle(int, bool)
{
    NOT_BUILT_YET;
}

bool Seed::canAddSprinkler()
{
    NOT_BUILT_YET;
    return false;
}

void Seed::removeSprinkler()
{
    NOT_BUILT_YET;
}

int Seed::getSprinkleID() const
{
    NOT_BUILT_YET;
    return 0;
}

// The path is returned by value, so the caller holds its own string, which does not depend on the
// life of the Seed.
std::string Seed::getCurrentStateImagePath()
{
    NOT_BUILT_YET;
    return {};
}

// Separate from getCurrentState(). Both return a plain int, so the compiler will not notice if one
// is used in place of the other.
int Seed::getCurrentStateCode()
{
    NOT_BUILT_YET;
    return 0;
}

void Seed::changeState(float)
{
    NOT_BUILT_YET;
}

bool Seed::isSeed()
{
    NOT_BUILT_YET;
    return false;
}

bool Seed::isInWaterMap() const
{
    NOT_BUILT_YET;
    return false;
}

void Seed::runSoldAnimation()
{
    NOT_BUILT_YET;
}

void Seed::createStarSprite()
{
    NOT_BUILT_YET;
}

void Seed::addSoilMask()
{
    NOT_BUILT_YET;
}

void Seed::playPlowAnimation()
{
    NOT_BUILT_YET;
}

void Seed::playApplyPowderAnimation()
{
    NOT_BUILT_YET;
}

// Two ints side by side: swapped arguments still compile. The order is the one in the name, id
// first and then number, as in getRareSeedIdAndNum().
void Seed::setRareSeedIdAndNum(int, int)
{
    NOT_BUILT_YET;
}

// The results travel through the two references and there is no success flag. Neither is written
// here, so a caller should give its variables a value before the call.
void Seed::getRareSeedIdAndNum(int&, int&) const
{
    NOT_BUILT_YET;
}

void Seed::removeGrowthSprite()
{
    NOT_BUILT_YET;
}

void Seed::removePlowAnimation()
{
    NOT_BUILT_YET;
}

void Seed::removeBobbingSprite(engine::Node*)
{
    NOT_BUILT_YET;
}
