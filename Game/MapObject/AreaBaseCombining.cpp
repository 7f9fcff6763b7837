/*
 * Works out how many units of a material an object still needs, and defines AreaBase's calls for
 * moving, combining, attaching and detaching. The material count is the one calculation here, read
 * from the AreaData record given to the constructor. The remaining bodies run the NOT_BUILT_YET
 * marker and give false, 0 or nullptr where a result is due.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/AreaData.h"

#include <algorithm>

// Returns the amount still open for this item, not a yes or no. Needs a non-null m_areaData and a
// non-null result from getCurrRequiredMaterials(), as both are followed without a check.
int AreaBase::canUseMaterial(int itemId)
{
    const int required = m_areaData->getCurrRequiredMaterials()->getRequiredMaterialCount(itemId);
    // With 5 required and 2 obtained the result is 3. With 5 required and 7 obtained the
    // difference is -2, and std::max raises it to 0, so callers do not get a negative amount.
    return std::max(0, required - m_areaData->getCurrObtainedMaterialCount(itemId));
}

void AreaBase::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool AreaBase::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void AreaBase::useAdditionToken()
{
    NOT_BUILT_YET;
}

void AreaBase::startLevelUpUIAction()
{
    NOT_BUILT_YET;
}

void AreaBase::beginMove()
{
    NOT_BUILT_YET;
}

void AreaBase::endMove()
{
    NOT_BUILT_YET;
}

bool AreaBase::is4DirectionRotate()
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* AreaBase::getNpcSitNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AreaBase::isCombinableBase()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isCombinableChild()
{
    NOT_BUILT_YET;
    return false;
}

// Does not combine the answers of isCombinableBase() and isCombinableChild(); a change to either
// leaves this one as it is.
bool AreaBase::isCombinable()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::canBeDecomposed()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::canBeAttached()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::combineAction()
{
    NOT_BUILT_YET;
}

bool AreaBase::assembleObject(AreaBase*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::assembleObjectById(AreaBase*, int)
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::combineObject()
{
    NOT_BUILT_YET;
}

void AreaBase::detachObject()
{
    NOT_BUILT_YET;
}

// Unlike the overload without arguments, this one returns an object pointer. It is nullptr here,
// so test it before use.
AreaBase* AreaBase::detachObject(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void AreaBase::objectWillAttach()
{
    NOT_BUILT_YET;
}

void AreaBase::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBase::objectDetached()
{
    NOT_BUILT_YET;
}

bool AreaBase::isObjectAttached()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isInCombineOperation()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::setIsInCombineOperation(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::postAttachComponent(int)
{
    NOT_BUILT_YET;
}

void AreaBase::postDetachComponent()
{
    NOT_BUILT_YET;
}

bool AreaBase::isContainedInAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* AreaBase::getChildSlotNode(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A literal 0 selects the int overload as an exact match, while nullptr selects this one.
engine::Node* AreaBase::getChildSlotNode(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* AreaBase::getChildNode(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* AreaBase::getNumDisplayNodes()
{
    NOT_BUILT_YET;
    return nullptr;
}

int AreaBase::getDecoState()
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaBase::isStack() const
{
    NOT_BUILT_YET;
    return false;
}
