/*
 * Holds the main part of Ornament and the small OrnamentDelegate, which passes the end of an
 * animation on to its ornament. The class is spread over several source files: collecting items
 * and carrying other objects are in OrnamentCollecting.cpp and OrnamentCombinedBase.cpp, over the
 * same header. The Ornament methods here consist of the NOT_BUILT_YET marker, followed by false,
 * zero or null where a result is due. Callers of the methods that return pointers therefore have
 * to be ready for null.
 */
#include "Game/MapObject/Decoration/Ornament.h"

#include "Engine/Platform/NotBuiltYet.h"

// Hands the name on unchanged, so that the ornament hears of this animation through a method of
// its own. m_ornament is used without a check: it must be set before an animation can finish, and
// the ornament must live at least as long as the delegate.
void OrnamentDelegate::completedAnimationSequenceNamed(const char* name)
{
    m_ornament->onResourceAnimationCompleted(name);
}

Ornament::Ornament(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

Ornament::~Ornament() = default;

void Ornament::AreaOnClickedInNeighbor()
{
    NOT_BUILT_YET;
}

void Ornament::AreaOnClickedAtHome()
{
    NOT_BUILT_YET;
}

void Ornament::AreaOnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

// The answer is false whatever the name, so a caller can't take it that an animation has begun or
// that a completion call will follow.
bool Ornament::runResourceAnimation(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool Ornament::runAnimation(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::chooseAnimationToPlay()
{
    NOT_BUILT_YET;
}

void Ornament::playRandomAnimation()
{
    NOT_BUILT_YET;
}

void Ornament::playMoveOnAnimation()
{
    NOT_BUILT_YET;
}

void Ornament::updateStage(bool)
{
    NOT_BUILT_YET;
}

void Ornament::setStage(int, bool)
{
    NOT_BUILT_YET;
}

bool Ornament::isUpgradable() const
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::createCompletedUI()
{
    NOT_BUILT_YET;
}

// Null stands for no bubble. Check the result before touching it; removeBubble doesn't go through
// this method.
BubbleAboveArea* Ornament::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Ornament::removeBubble()
{
    NOT_BUILT_YET;
}

engine::Node* Ornament::getSpineRoot()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* Ornament::getGroundRoot()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Ornament::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool Ornament::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::onResourceAnimationCompleted(const char*)
{
    NOT_BUILT_YET;
}

void Ornament::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void Ornament::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void Ornament::onEnter()
{
    NOT_BUILT_YET;
}

void Ornament::onExit()
{
    NOT_BUILT_YET;
}

void Ornament::setHide(bool)
{
    NOT_BUILT_YET;
}

void Ornament::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void Ornament::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

bool Ornament::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Ornament::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The answer is zero for each argument, and useMaterial doesn't consult it, so a caller has to
// compare the amounts itself.
int Ornament::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void Ornament::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

void Ornament::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void Ornament::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void Ornament::objectDetached()
{
    NOT_BUILT_YET;
}

// A literal 0 picks this overload, since it is exactly an int, while nullptr picks the one that
// takes a name. Both return null, so the caller must check.
engine::Node* Ornament::getChildSlotNode(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* Ornament::getChildSlotNode(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* Ornament::getChildNode(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null rather than an empty array, so check it before looping over it.
engine::Array* Ornament::getNumDisplayNodes()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Ornament::startLevelUpUIAction()
{
    NOT_BUILT_YET;
}

void Ornament::createSpineUI()
{
    NOT_BUILT_YET;
}

void Ornament::createIncompleteUI()
{
    NOT_BUILT_YET;
}

void Ornament::createCCBIUI()
{
    NOT_BUILT_YET;
}

void Ornament::createImageUI()
{
    NOT_BUILT_YET;
}

void Ornament::runCCBIAnimation(float)
{
    NOT_BUILT_YET;
}

void Ornament::selectOnMap()
{
    NOT_BUILT_YET;
}

void Ornament::openIncompleteUI()
{
    NOT_BUILT_YET;
}
