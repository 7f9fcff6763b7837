/*
 * Covers the tree side of Plant and serves in turn as the base of WoodTree. Construction, init(),
 * enter and exit, position and visibility are passed on to Plant, and WoodTree passes several of
 * these to Tree, so one call can run through three levels. Touch, growth, harvest and sprite
 * methods end in Tree. Most queries give neutral values, while getShadowSprite() hands out a
 * stored member.
 */
#include "Game/MapObject/Plants/Tree.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Can return null, so the result must be tested before it is added to anything.
Tree* Tree::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Tree::Tree(AreaData* record) : Plant(record)
{
    NOT_BUILT_YET;
}

Tree::~Tree() = default;

bool Tree::init()
{
    NOT_BUILT_YET;
    // The result is Plant's, handed on unchanged. If Plant::init() returns false, Tree::init()
    // returns false, and so does WoodTree::init(), which ends in this method.
    return Plant::init();
}

void Tree::onEnter()
{
    NOT_BUILT_YET;
    // WoodTree::onEnter() ends by calling this method, so dropping this line would cut Plant off
    // for wood trees as well as for other trees.
    Plant::onEnter();
}

void Tree::onExit()
{
    NOT_BUILT_YET;
    // Closes the same chain on the way out: WoodTree, then Tree, then Plant.
    Plant::onExit();
}

void Tree::setPosition(const engine::Point& position)
{
    NOT_BUILT_YET;
    // The base has to get the new position too, or the place it stores would no longer match what
    // the caller set.
    Plant::setPosition(position);
}

void Tree::setVisible(bool visible)
{
    NOT_BUILT_YET;
    // Passes the flag on as it came: setVisible(false) reaches Plant as false.
    Plant::setVisible(visible);
}

void Tree::objectMoved(bool)
{
    NOT_BUILT_YET;
}

bool Tree::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Tree::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Tree::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool Tree::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Overload of the version that takes a touch. The argument type picks between them, so callers
// with a bare position need no Touch object.
bool Tree::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

int Tree::getCurrentState()
{
    NOT_BUILT_YET;
    return 0;
}

void Tree::harvest()
{
    NOT_BUILT_YET;
}

void Tree::pollinate(MakerUI*)
{
    NOT_BUILT_YET;
}

void Tree::fertilizeNeigborPlant()
{
    NOT_BUILT_YET;
}

void Tree::fertilizeNeigborPlantWithItem(bool, float)
{
    NOT_BUILT_YET;
}

bool Tree::getIsNeedBobbing()
{
    NOT_BUILT_YET;
    return false;
}

void Tree::showRegisterFx()
{
    NOT_BUILT_YET;
}

bool Tree::readyToRemoveForLimitedItem()
{
    NOT_BUILT_YET;
    return false;
}

bool Tree::ifNeedLimitDurationByNewInstance() const
{
    NOT_BUILT_YET;
    return false;
}

// Returned by value like the output position below, so changing the result does not move the tree.
engine::Point Tree::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Tree::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

void Tree::changeState(float)
{
    NOT_BUILT_YET;
}

// Shares its name with the version that takes an Object. A literal 0 fits both equally well and
// will not compile; write 0.0f or nullptr to pick one.
void Tree::preHarvestTree(float)
{
    NOT_BUILT_YET;
}

void Tree::scheduleChangeState()
{
    NOT_BUILT_YET;
}

void Tree::collectProductAction(engine::Dictionary*, int)
{
    NOT_BUILT_YET;
}

bool Tree::initBaseSprite()
{
    NOT_BUILT_YET;
    return false;
}

bool Tree::initTreeShadow()
{
    NOT_BUILT_YET;
    return false;
}

void Tree::onTouchedInNeighbor(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Tree::onTouchedAtHome(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Tree::growByPercent(float)
{
    NOT_BUILT_YET;
}

void Tree::ripening(float)
{
    NOT_BUILT_YET;
}

void Tree::waterTree(float)
{
    NOT_BUILT_YET;
}

// Overloaded with waterTree(float). Taking the address of waterTree for a callback needs a target
// type or a cast to say which one is meant.
void Tree::waterTree()
{
    NOT_BUILT_YET;
}

void Tree::playFertilizingAnimation()
{
    NOT_BUILT_YET;
}

void Tree::changePercentageAndState(float)
{
    NOT_BUILT_YET;
}

void Tree::grow(float)
{
    NOT_BUILT_YET;
}

void Tree::dealSpecialEvent()
{
    NOT_BUILT_YET;
}

// In WoodTree a method named preHarvestTree hides this overload. A call through a WoodTree finds
// it only with a using-declaration or as Tree::preHarvestTree().
void Tree::preHarvestTree(engine::Object*)
{
    NOT_BUILT_YET;
}

void Tree::preHarvestTreeWithNum(int)
{
    NOT_BUILT_YET;
}

void Tree::harvestTree(int)
{
    NOT_BUILT_YET;
}

void Tree::runHarvestAnimation(float)
{
    NOT_BUILT_YET;
}

void Tree::harvestRandomDrop(float)
{
    NOT_BUILT_YET;
}

void Tree::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
}

void Tree::performDuzovazerePick()
{
    NOT_BUILT_YET;
}

void Tree::queue(engine::Dictionary*, bool)
{
    NOT_BUILT_YET;
}

void Tree::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void Tree::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void Tree::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}

std::string Tree::getCurrentStateImagePath()
{
    NOT_BUILT_YET;
    return {};
}

void Tree::createStarSprite()
{
    NOT_BUILT_YET;
}

void Tree::adjustTreeShadow()
{
    NOT_BUILT_YET;
}

int Tree::dynamicZOrder()
{
    NOT_BUILT_YET;
    return 0;
}

void Tree::setTreeOutFlatOutlineVisible(bool, bool)
{
    NOT_BUILT_YET;
}

void Tree::addGlowEffect()
{
    NOT_BUILT_YET;
}

void Tree::removeGlowEffect()
{
    NOT_BUILT_YET;
}

// A plain read of the member: it creates nothing, so the result is whatever the tree holds at that
// moment.
engine::Sprite* Tree::getShadowSprite() const
{
    return m_pShadowSprite;
}

// Returns a sprite pointer, unlike initBaseSprite(), which reports a bool. The pointer can be
// null.
engine::Sprite* Tree::createBaseSprite()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Tree::initStarSprite()
{
    NOT_BUILT_YET;
}
