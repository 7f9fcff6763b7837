/*
 * Defines AreaBase's calls for rewards, drops, icons and bobbing or circling animations. Each is a
 * separate entry point: the drop steps do not start one another, and starting or stopping an
 * animation sets no flag here. Results are constants: false, nullptr or a value-initialised point.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void AreaBase::flyToAllBarn(int, int, bool, int)
{
    NOT_BUILT_YET;
}

// The bool is the second argument here but the third in flyToAllBarn(). As int and bool convert to
// each other silently, arguments in the wrong order still compile.
void AreaBase::flyToBarn(int, bool, int, int)
{
    NOT_BUILT_YET;
}

void AreaBase::flyToBarn2(int, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::flyToLabBarn(int, int)
{
    NOT_BUILT_YET;
}

void AreaBase::randomDrop(int, int, int, int)
{
    NOT_BUILT_YET;
}

void AreaBase::neighbourCropAction(int)
{
    NOT_BUILT_YET;
}

// Both parameters are const references. Work that runs after the call returns must hold its own
// copies, because the caller's strings may be gone by then.
void AreaBase::rewardItemsAction(const std::string&, const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

void AreaBase::showTextAnimation(const char*, bool, bool)
{
    NOT_BUILT_YET;
}

engine::Point AreaBase::getAnimationPosition()
{
    NOT_BUILT_YET;
    return {};
}

// Returns nullptr, so test the result before attaching it or passing it to newSetIconImage().
engine::Node* AreaBase::newShowItemIcon(bool, const char*, int, const char*, float, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void AreaBase::newSetIconImage(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

bool AreaBase::collectItemIconShowed()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::runBobbingAnimation(bool)
{
    NOT_BUILT_YET;
}

bool AreaBase::getIsNeedBobbing()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::initBobbing()
{
    NOT_BUILT_YET;
}

// The false result is fixed and does not depend on whether runCircleAnim() or stopCIrcleAnim() was
// called before.
bool AreaBase::startCircleAnim()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::stopCIrcleAnim()
{
    NOT_BUILT_YET;
}

void AreaBase::runStarAction(float)
{
    NOT_BUILT_YET;
}

void AreaBase::performPurchase()
{
    NOT_BUILT_YET;
}

void AreaBase::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void AreaBase::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void AreaBase::flyLabBarnAnim(engine::Node*, engine::Object*)
{
    NOT_BUILT_YET;
}

void AreaBase::dropJump(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::dropFly(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::dropFadeOut(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::dropRemove(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::appear(engine::Node*, const std::string&)
{
    NOT_BUILT_YET;
}

// The last argument is a void*, so the compiler cannot check that the caller and this method agree
// on its type.
void AreaBase::itemSpriteAction(engine::Sprite*, const engine::Point&, void*)
{
    NOT_BUILT_YET;
}

void AreaBase::fadeOut(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::removeSprite(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::rewardLabelAction(engine::Node*, const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

void AreaBase::runCircleAnim()
{
    NOT_BUILT_YET;
}

void AreaBase::onBobbingEnd()
{
    NOT_BUILT_YET;
}
