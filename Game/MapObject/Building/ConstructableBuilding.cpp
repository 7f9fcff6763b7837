/*
 * Defines a building on AreaBase that also holds a Zentik::CFeature. Both constructors pass the
 * record to AreaBase and the feature to m_feature; the functions after them go through
 * NOT_BUILT_YET and return null, false or 0 where a result is due. The touch and bounding-box
 * tests come in pairs, one for a touch and one for a point. This class is separate from
 * ContructableAreaBase, whose name differs by one letter.
 */
#include "Game/MapObject/Building/ConstructableBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

// Only the record and the feature are taken over. The two strings have no names here, so different
// strings make no difference to the object.
ConstructableBuilding::ConstructableBuilding(AreaData* record, const std::string&, const std::string&,
                                             Zentik::CFeature* feature)
    : AreaBase(record), m_feature(feature)
{
    NOT_BUILT_YET;
}

// The number of arguments picks the constructor: three lead here, four to the one above. Both set
// m_feature the same way, and a change to one usually belongs in the other too.
ConstructableBuilding::ConstructableBuilding(AreaData* record, const char*, Zentik::CFeature* feature)
    : AreaBase(record), m_feature(feature)
{
    NOT_BUILT_YET;
}

ConstructableBuilding::~ConstructableBuilding() = default;

bool ConstructableBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void ConstructableBuilding::openUI()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::runAnimation(const char*)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::beforeUnlock()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::update(bool)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::updateWithIcon(bool)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::updateWithCcbi(bool)
{
    NOT_BUILT_YET;
}

engine::Node* ConstructableBuilding::loadCCBI()
{
    NOT_BUILT_YET;
    // There may be no node to attach, so callers check for null before adding the result to a
    // parent.
    return nullptr;
}

void ConstructableBuilding::onTappedInNeighbor()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::onTappedInHome()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::openIncompleteUI()
{
    NOT_BUILT_YET;
}

bool ConstructableBuilding::isInScaledBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Gives the same answer as the overload for touches; keep the two in step when either changes.
bool ConstructableBuilding::isInScaledBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void ConstructableBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::onExit()
{
    NOT_BUILT_YET;
}

bool ConstructableBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void ConstructableBuilding::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::rotateObject()
{
    NOT_BUILT_YET;
}

bool ConstructableBuilding::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool ConstructableBuilding::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool ConstructableBuilding::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ConstructableBuilding::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int ConstructableBuilding::canUseMaterial(int)
{
    NOT_BUILT_YET;
    // Zero for each item id, so a caller that uses this as a limit has nothing to put in.
    return 0;
}

void ConstructableBuilding::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool ConstructableBuilding::checkIfComplete()
{
    NOT_BUILT_YET;
    // Doesn't look at materials already used, so it can be called at any time with the same
    // result.
    return false;
}

void ConstructableBuilding::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void ConstructableBuilding::onSkinChanged(const std::string&, int)
{
    NOT_BUILT_YET;
}
