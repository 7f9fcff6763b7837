/*
 * Lets a map object act as a base that holds parts, or as a part that sits in a base's slot, and
 * answers what the next upgrade level still needs. A combine starts from either side: the partner
 * is found by counting collided tiles, and the pair goes to the combine controller. assembleObject
 * hangs a part under a slot node of the base; detachObject brings it back to the map and can pass
 * the player's selection on to it. objectAttached and objectDetached change the base pointer and
 * the attached flag together, so the two agree.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Geometry.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineConfig.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/MapOf.h"

#include <algorithm>
#include <limits>
#include <vector>

using engine::Node;
using engine::Point;

namespace
{
CombineController* combining()
{
    return controllers()->getCombineController();
}

/// The partner on which the object lies, or null.
AreaBase* findPartner(AreaBase* object)
{
    // Holds a collision count for each object touched; with no map, or when the count reports
    // false, there is no partner.
    std::map<AreaBase*, int> tiles;
    GameMap* const map = mapOf(object);
    return map && map->getCollisionCountMap(object, tiles) ? combining()->findMostCollided(tiles) : nullptr;
}
}

// Materials for the next level

int AreaBase::canUseMaterial(int itemId)
{
    const int required = m_areaData->getCurrRequiredMaterials()->getRequiredMaterialCount(itemId);
    // With 5 required and 3 obtained the answer is 2; with 7 obtained the difference is -2 and the
    // clamp returns 0.
    return std::max(0, required - m_areaData->getCurrObtainedMaterialCount(itemId));
}

void AreaBase::useMaterial(int, int) {}

bool AreaBase::checkIfComplete()
{
    const std::vector<UpgradeCond>& conditions = m_areaData->getCurrRequiredMaterials()->getConditions();
    // An empty condition list counts as complete, because all_of is true for an empty range.
    return std::all_of(conditions.begin(), conditions.end(),
                       [this](const UpgradeCond& condition)
                       {
                           // A condition of another type makes the whole check fail, whatever
                           // amount has been obtained for it.
                           const bool isKnown =
                               condition.type == kRequireConsumeItem || condition.type == kRequireConsumeCoins ||
                               condition.type == kRequireProduceItem || condition.type == kRequireEvent;
                           return isKnown && m_areaData->getUpgradeObtainedCount(condition) >= condition.qty;
                       });
}

void AreaBase::assembleIncompleteUI() {}

void AreaBase::useAdditionToken() {}

void AreaBase::startLevelUpUIAction()
{
    m_areaData->syncCurrRequiredMaterials();
    // At upgrade level 3 the key looked up is 4. Without an entry for it the obtained materials
    // are dropped, which has to happen before the assignment below.
    if (!m_areaData->getUpgradeRequiredMaterials()->objectForKey(m_areaData->getUpgradeLevel() + 1))
        m_areaData->forgetObtainedMaterials();
    // From now on both are one: an object that is built anew from its record finds what was put in meanwhile.
    m_areaData->obtained_materials = m_areaData->current_obtained_materials;
}

// Base or part

void AreaBase::cacheCombinableFlags()
{
    // The controller is asked once per object; later calls reuse both flags until
    // m_bCombinableFlagsCached is cleared.
    if (m_bCombinableFlagsCached)
        return;
    m_bCombinableBase = combining()->isItemCombinableBase(getId());
    m_bCombinableChild = combining()->isItemCombinableChild(getId());
    m_bCombinableFlagsCached = true;
}

bool AreaBase::isCombinableBase()
{
    cacheCombinableFlags();
    return m_bCombinableBase;
}

bool AreaBase::isCombinableChild()
{
    cacheCombinableFlags();
    return m_bCombinableChild;
}

bool AreaBase::isCombinable()
{
    return isCombinableBase() || isCombinableChild();
}

bool AreaBase::canBeDecomposed()
{
    return isCombinableBase() && combining()->isBaseContainingComponent(getObjectId());
}

/// Never answers yes, but notes when the object lies on a base.
bool AreaBase::canBeAttached()
{
    // drawOverLapped reads this flag and then shows the fitting colour even though the object
    // overlaps something. The partner search stands last, so it runs only for finished parts.
    if (isCombinableChild() && !m_areaData->isUnderConstruction() && findPartner(this))
        m_bSuitableForCombine = true;
    return false;
}

bool AreaBase::isContainedInAreaBase(AreaBase* other)
{
    const AreaBaseRect own = getRect();
    const AreaBaseRect outer = other->getRect();
    // The lower edges may touch but the upper ones may not. In an outer span from 0 to 4, an own
    // span from 1 to 3 is inside and one from 2 to 4 is not, so a rectangle does not contain its
    // equal.
    return own.x >= outer.x && own.y >= outer.y && own.x + own.width < outer.x + outer.width &&
           own.y + own.height < outer.y + outer.height;
}

bool AreaBase::isStack() const
{
    return m_areaData->isStack();
}

// While the object is moved, its partners shine

void AreaBase::beginMove()
{
    // endMove has to follow with the same object, as it switches off the highlight that is
    // switched on here.
    combining()->highlightAllCombinables(this, true);
}

void AreaBase::endMove()
{
    combining()->highlightAllCombinables(this, false);
}

void AreaBase::combineAction()
{
    // An object that is both base and part is treated as a base, since this test comes first.
    if (isCombinableBase())
    {
        // A base without the flag, or without a partner under it, gives up a part instead of
        // taking one.
        AreaBase* const part = m_bSuitableForCombine ? findPartner(this) : nullptr;
        if (!part)
            return detachObject();
        combining()->tryCombineObject(this, part, false);
        combining()->highlightAllCombinables(this, false);
    }
    else if (isCombinableChild())
        combineObject();
}

void AreaBase::combineObject()
{
    // The roles are reversed here: this object is the part and the partner found under it is the
    // base.
    AreaBase* const base = findPartner(this);
    if (!base)
        return;
    combining()->tryCombineObject(base, this, true);
    combining()->highlightAllCombinables(base, false);
}

// Into a slot

bool AreaBase::assembleObject(AreaBase* part, int slot)
{
    // Both failures are caught before anything changes, so a false result leaves the part where it
    // was.
    Node* const place = part ? getChildSlotNode(slot) : nullptr;
    if (!place)
        return false;
    // Leaving the old parent may drop the last reference to the part; this one keeps it alive
    // until the slot node holds it.
    const engine::Ref<AreaBase> keep(part);
    part->objectWillAttach();
    part->removeFromParent(false);
    if (part->m_areaData->getFlipped() == 1)
        part->rotateObject();

    const float density = Zentik::CGraphicsUtil::getScaleValueForSprite();
    // Guards the divisions by density below against zero.
    const bool isScaled = std::abs(density) > std::numeric_limits<float>::epsilon();
    const float width = place->getContentSize().width * 0.5f;
    Point position(width, 0);
    const CombineConfig* const config = combining()->getCombineConfig(getId());
    if (config && config->isPositionedByBasesprite())
    {
        const Point offset(static_cast<float>(part->m_areaData->getOffsetX()),
                           static_cast<float>(part->m_areaData->getOffsetY()));
        // The offset counts in scaled units, so it is subtracted between multiplying and dividing.
        // Half width 50, sprite height 80, density 2 and offset (10, 6) give (100, 80), then (90,
        // 74), and finally (45, 37).
        position = Point(width, part->getBaseSpriteSize().height * 0.5f) * density - offset;
        if (isScaled)
            position = position / density;
    }
    if (isScaled)
        part->setScale(1 / density);
    part->setPosition(position);
    place->setVisible(true);
    place->addChild(part);
    // Comes after addChild, so the part already hangs in its slot when it learns its base.
    part->objectAttached(this);
    postAttachComponent(slot);
    // The key is the item id, not the object id, so a second part of the same item replaces the
    // entry.
    m_slotOfItem[part->getId()] = slot;
    return true;
}

bool AreaBase::assembleObjectById(AreaBase* part, int itemId)
{
    CombineConfig* const config = combining()->getCombineConfig(getId());
    std::vector<int> slots;
    if (config)
        config->getChildItemSlotIdx(itemId, slots);
    // Only the first configured slot is tried. A missing config leaves the list empty and the
    // result is false.
    return !slots.empty() && assembleObject(part, slots.front());
}

void AreaBase::objectWillAttach() {}

void AreaBase::objectAttached(AreaBase* base)
{
    m_pAttachedBase = base;
    m_bObjectAttached = base;
}

void AreaBase::postAttachComponent(int) {}

// And out again

void AreaBase::detachObject()
{
    const int partObjectId = combining()->tryDetachObjectFromBase(this);
    if (partObjectId > 0)
        detachObject(partObjectId);
}

AreaBase* AreaBase::detachObject(int partObjectId)
{
    // From now on the part has charm of its own. Being marked for the move takes that off the paths.
    CGameMapHelper::updateRoadReceivedCharmByObj(partObjectId, nullptr, false);
    const engine::Ref<AreaBase> part(CGameMapHelper::getAreaByObjId(partObjectId));
    GameMap* const map = mapOf(this);
    if (!part || !map)
        return part;
    // Has to be read before the floating object is removed, because the answer is needed again
    // further down to hand the selection to the part.
    const bool wasMoved = map->getMovingObj() == this || map->getFloatingObj() == this;
    if (wasMoved)
    {
        removeMoveSelectionPopup();
        map->removeFloatingObj();
    }
    // The world position must be taken while the part still hangs in its slot, as it depends on
    // the transforms of all its parents.
    const Point place = part->convertToWorldSpace({});
    part->removeFromParent(false);
    // Undoes the scale of 1 / density that assembleObject gave the part.
    part->setScale(1);
    // assembleObject turned the part to its unflipped side; out of a flipped base it is turned
    // again to face the same way.
    if (m_areaData->getFlipped() == 1)
        part->rotateObject();
    map->addChild(part, 2, part->getTag());
    if (wasMoved)
    {
        map->setLastTapedItem(part);
        map->onMapObjSelected(part);
    }
    map->moveObject(place, part);
    part->setIsDetachingFromBase(true);
    // Clears the link to the base before the controller and postDetachComponent are told about the
    // parting.
    part->objectDetached();
    combining()->setDetachingComponent(part);
    combining()->hideCombinationIfNeed(this, partObjectId);
    postDetachComponent();
    return part;
}

void AreaBase::objectDetached()
{
    m_pAttachedBase = nullptr;
    m_bObjectAttached = false;
}

void AreaBase::postDetachComponent() {}

bool AreaBase::isObjectAttached()
{
    return m_bObjectAttached;
}

bool AreaBase::isInCombineOperation()
{
    return m_bInCombineOperation;
}

void AreaBase::setIsInCombineOperation(bool running)
{
    m_bInCombineOperation = running;
}

// The display of a base

bool AreaBase::is4DirectionRotate()
{
    return false;
}

Node* AreaBase::getNpcSitNode()
{
    return nullptr;
}

Node* AreaBase::getChildSlotNode(int)
{
    return nullptr;
}

Node* AreaBase::getChildSlotNode(const char*)
{
    return nullptr;
}

Node* AreaBase::getChildNode(const char* name)
{
    // A null name is looked up as an empty key; a name without an entry gives null.
    const auto found = m_namedChildNodes.find(name ? name : "");
    return found == m_namedChildNodes.end() ? nullptr : found->second.get();
}

engine::Array* AreaBase::getNumDisplayNodes()
{
    const Node* const display = getChildNode("num_display");
    return display ? display->getChildren() : nullptr;
}

int AreaBase::getDecoState()
{
    constexpr int complete = 4;
    return complete;
}
