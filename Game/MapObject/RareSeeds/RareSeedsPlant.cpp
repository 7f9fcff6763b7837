/*
 * Defines RareSeedsPlant as a Plant with its own answers for growth, care, touch and harvest. The
 * constructor hands the map record to Plant, and onEnter() and onExit() pass on to Plant as well,
 * so the base keeps its part in the life of the node. The other bodies run the NOT_BUILT_YET
 * marker and, where they return something, give a fixed zero, false, nullptr or empty value. Those
 * answers are the same at every stage and for every argument, and no method here calls another of
 * the class.
 */
#include "Game/MapObject/RareSeeds/RareSeedsPlant.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// The record goes to Plant before this body runs, so the base part is already built when the first
// line here is reached. The record is not used again in the body.
RareSeedsPlant::RareSeedsPlant(AreaData* record) : Plant(record)
{
    NOT_BUILT_YET;
}

RareSeedsPlant::~RareSeedsPlant() = default;

bool RareSeedsPlant::isCrop() const
{
    NOT_BUILT_YET;
    // False here and in isTree(), so code that sorts plants by these two must have a branch for a
    // plant that is neither crop nor tree.
    return false;
}

bool RareSeedsPlant::isTree() const
{
    NOT_BUILT_YET;
    return false;
}

int RareSeedsPlant::getStage()
{
    NOT_BUILT_YET;
    // Stage and maximum are both 0, so a test such as getStage() < getMaxStage() gives 0 < 0,
    // which is false, while getStage() == getMaxStage() is true.
    return 0;
}

int RareSeedsPlant::getMaxStage()
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsPlant::setStage(int, bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::refreshStageInfo()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::loadRareSeeds(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::moveToNextStage(float)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::preMoveToNextStage()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::changeState(float)
{
    NOT_BUILT_YET;
}

std::string RareSeedsPlant::getCurrentImagePath()
{
    NOT_BUILT_YET;
    // An empty string, not a path, so check empty() before loading an image from it.
    return {};
}

void RareSeedsPlant::addTakeCareSign()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::addTakeCareUI(RareSeedsTakeCareUI*)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::removeTakeCareUI()
{
    NOT_BUILT_YET;
}

engine::Point RareSeedsPlant::getTakeCareUIPosition()
{
    NOT_BUILT_YET;
    // The braces build the Point from an empty initialiser, which needs the full type and not just
    // a forward declaration.
    return {};
}

float RareSeedsPlant::getHeightOfPlant()
{
    NOT_BUILT_YET;
    return 0;
}

engine::Node* RareSeedsPlant::getVisibleSprite()
{
    NOT_BUILT_YET;
    // There may be no sprite to work on, so callers must check the pointer; getBaseNode() has the
    // same rule.
    return nullptr;
}

engine::Node* RareSeedsPlant::getBaseNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool RareSeedsPlant::isTodayHelped()
{
    NOT_BUILT_YET;
    return false;
}

bool RareSeedsPlant::ifCanBeHelped()
{
    NOT_BUILT_YET;
    // False here does not mean that help was already given today: isTodayHelped() answers false
    // too. Read the two separately and do not take one as the opposite of the other.
    return false;
}

bool RareSeedsPlant::ifMiyouHelpFullfill()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsPlant::slideTakeCare()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::shakeForNeighborCare()
{
    NOT_BUILT_YET;
}

bool RareSeedsPlant::preHarvest(int)
{
    NOT_BUILT_YET;
    // The argument plays no part in the answer, and harvest() does not consult this method, so the
    // order of the two calls is up to the caller.
    return false;
}

bool RareSeedsPlant::canBeSell()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsPlant::justForFloattingObj()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::preFertilize(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::fertilize(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::growByPercent(float)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::playFertilizeAnimation()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::applySeeds(int)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::onMapEditBegan()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::onMapEditEnded()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::onEnter()
{
    NOT_BUILT_YET;
    // The base call comes last, so anything added above it runs before Plant has handled the
    // entry. Dropping the call would cut Plant out of the event, since this override replaces its
    // version.
    Plant::onEnter();
}

void RareSeedsPlant::onExit()
{
    NOT_BUILT_YET;
    // Here too the base call comes last, so work put above it still runs before Plant handles the
    // exit.
    Plant::onExit();
}

void RareSeedsPlant::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

int RareSeedsPlant::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

int RareSeedsPlant::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    // Both percentage methods return whole numbers, so a fraction of a percent cannot be told from
    // the result.
    return 0;
}

int RareSeedsPlant::remainingLimitedProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsPlant::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

bool RareSeedsPlant::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool RareSeedsPlant::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // The touch and the event are unnamed and unread, so the answer is false wherever the finger
    // lands.
    return false;
}

void RareSeedsPlant::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int RareSeedsPlant::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

int RareSeedsPlant::getCurrentState()
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsPlant::harvest()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::fertilizeNormal()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::fertilizeSuper()
{
    NOT_BUILT_YET;
}

bool RareSeedsPlant::isNeedFertilize()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsPlant::onTouchMoved(const AreaItem*)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::onTouchBegan(const AreaItem*)
{
    NOT_BUILT_YET;
}

int RareSeedsPlant::onTouchEnded(const AreaItem*)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Point RareSeedsPlant::getStatusPosition()
{
    NOT_BUILT_YET;
    return {};
}

void RareSeedsPlant::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::loadTexture()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::loadCrop(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::loadTree(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::clearOldCrop()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::playGrowSound(float)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::starsForLevelUp(float)
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::runHarvestAnimation()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::playCollectSound()
{
    NOT_BUILT_YET;
}

void RareSeedsPlant::disapear()
{
    NOT_BUILT_YET;
}
