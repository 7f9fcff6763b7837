/*
 * Shows a combined base as a whole: one shared animation for parts that belong together, and one
 * bubble for its collectable decorations. showCombination looks for a complete set, loads its
 * animation into the group node and hides the single slots. The slots it used are kept in the
 * record, and hiding, resuming and removing derive the name of the group node from them. The
 * bubbles follow a separate path, which depends on whether the farm is the player's own or a
 * neighbour's. After loading, updateAllCombineObjsAfterLoading runs both for the bases on the map.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"

#include <algorithm>

using engine::Node;

namespace
{
// Also what getSlotIdxOfItem gives for a part it doesn't know, so an unknown part is treated like
// a request for the whole group.
constexpr int any = -1;

/// What a collectable decoration wants, as far as its base cares.
enum DecorationWish : int
{
    // Compared directly with getDecoState, so the numbers can't be changed on this side alone.
    WantsCleaning = 0,
    WantsCollecting = 1,
    WantsHorn = 3
};

/// A node of the base that shows all these slots as one.
Node* getGroupNode(CombineController& combining, AreaBase* base, const std::vector<int>& slots)
{
    // The node is named after the sorted slots: 3 and 1 lead to "1_3". An empty list has no node.
    return slots.empty() ? nullptr : base->getChildSlotNode(combining.getCombinationStrings(slots)->c_str());
}

void setSlotsVisible(AreaBase* base, const std::vector<int>& slots, bool visible)
{
    for (const int slot : slots)
        if (Node* const place = base->getChildSlotNode(slot))
            place->setVisible(visible);
}

/// By slot.
std::map<int, AreaBase*> getParts(const CombineData& record)
{
    std::map<int, AreaBase*> parts;
    // Leaves out empty slots and parts that aren't on the map. The result is ordered by slot, so
    // loops that stop at the first match pick the lowest slot.
    for (const auto& [slot, partOid] : record.getSlotMap())
        if (AreaBase* const part = partOid > 0 ? CGameMapHelper::getAreaByObjId(partOid) : nullptr)
            parts[slot] = part;
    return parts;
}

bool doAllWantCollecting(AreaBase* base, const std::map<int, AreaBase*>& parts)
{
    // With no parts on the map the second test holds trivially, and the base alone decides.
    return base->getDecoState() == WantsCollecting &&
           std::all_of(parts.begin(), parts.end(),
                       [](const auto& part) { return part.second->getDecoState() == WantsCollecting; });
}
}

// Parts that play one animation together

engine::String* CombineController::getCombinationStrings(const std::vector<int>& ids)
{
    // Sorts a copy, so the caller's order survives and doesn't affect the key. The order is
    // numeric: 10 and 9 give "9_10". The same key serves for slots in node names and for item ids
    // in file names.
    std::vector<int> sorted = ids;
    std::sort(sorted.begin(), sorted.end());
    std::string key;
    for (const int id : sorted)
        key += (key.empty() ? "" : "_") + std::to_string(id);
    return engine::String::create(key);
}

void CombineController::getCombineIds(int baseItemId, int itemId, std::vector<int>& ids)
{
    const CombineConfig* const config = getCombineConfig(baseItemId);
    if (!config)
        return;
    // The first combination with the item wins. If there is none, ids keeps its old content, so
    // pass an empty vector to recognise a miss.
    for (const std::vector<int>& combination : config->getAnimationCombinations())
        if (std::find(combination.begin(), combination.end(), itemId) != combination.end())
        {
            ids = combination;
            return;
        }
}

Node* CombineController::loadCombineAnimation(AreaBase* base, const std::vector<int>& ids)
{
    if (!base)
        return nullptr;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string path = std::to_string(base->getId()) + "/" + getCombinationStrings(ids)->text();
    // A layout takes precedence over a skeleton. For base kind 700 with items 12 and 5 it's looked
    // up as "700/5_12.ccbi".
    if (const std::string layout = QMUtils::getAvailableResourcePath(path + ".ccbi"); !layout.empty())
    {
        for (const int itemId : ids)
        {
            const std::string id = std::to_string(itemId);
            // The layout needs the sheet of every item in the set. If one is missing, nothing is
            // shown, and the skeleton isn't tried instead.
            const std::string sheet = QMUtils::getAvailableResourcePath(id + "/" + id + ".plist");
            if (sheet.empty())
                return nullptr;
            textures->loadTextureSheetToTexSet(sheet.c_str());
        }
        return getApp()->getLayoutManager()->loadCCBILayout(layout.c_str(), base);
    }

    const std::string skeleton = QMUtils::getAvailableResourcePath(path + ".json");
    if (skeleton.empty())
        return nullptr;
    textures->loadTextureSheetToTexSet(QMUtils::getAvailableResourcePath(path + ".plist").c_str());
    const float density = engine::Director::instance()->getContentScaleFactor();
    // The scale makes up for the density of the screen: a content scale factor of 2 gives 0.25.
    auto* const animation = engine::SkeletonAnimation::createWithJsonFile(
        skeleton, QMUtils::getAvailableResourcePath(path + ".atlas"), 0.5f / density);
    if (animation)
        animation->setAnimation("group", true);
    return animation;
}

// slotsOfItems leads from the kind of an item to its slot. With the combination 5, 12 and the
// entries 5 in slot 2, 12 in slot 0 and 30 in slot 1, the slots are 2 and 0 and the node is "0_2".
// The group is extended only when the animation is really in place.
void CombineController::showCombination(AreaBase* base, const std::map<int, int>& slotsOfItems, std::vector<int>& group)
{
    const CombineConfig* const config = getCombineConfig(base->getId());
    if (!config)
        return;
    const std::vector<std::vector<int>>& combinations = config->getAnimationCombinations();
    // Takes the first complete combination in the order of the configuration. If 5, 12 stands
    // before 5, 12, 30, the larger set is never reached, so larger sets have to come first.
    const auto complete =
        std::find_if(combinations.begin(), combinations.end(),
                     [&slotsOfItems](const std::vector<int>& items)
                     {
                         return std::all_of(items.begin(), items.end(),
                                            [&slotsOfItems](int itemId) { return slotsOfItems.contains(itemId); });
                     });
    if (complete == combinations.end())
        return;
    std::vector<int> slots;
    for (const int itemId : *complete)
        slots.push_back(slotsOfItems.at(itemId));
    Node* const place = getGroupNode(*this, base, slots);
    if (!place)
        return;
    // Emptied first, so that repeated calls don't stack animations in the node.
    place->removeAllChildren();
    Node* const animation = loadCombineAnimation(base, *complete);
    if (!animation)
        return;
    const engine::Size& size = place->getContentSize();
    animation->setAnchorPoint({0.5f, 0.5f});
    // The centre of the node: a size of 200 by 80 gives 100, 40.
    animation->setPosition(size.width / 2, size.height / 2);
    place->addChild(animation);
    place->setVisible(true);
    setSlotsVisible(base, slots, false);
    group.insert(group.end(), slots.begin(), slots.end());
}

void CombineController::playAnimationCombination(AreaBase* base, CombineData* record)
{
    if (base && !record)
        record = getCombineData(base->getObjectId());
    // Counts the entries of the slot map, whether or not their parts are on the map. This just
    // spares the search when no two parts can meet.
    if (!base || !record || record->getSlotMap().size() < 2)
        return;
    // Has to come first, because showCombination appends to the group. Slots 0 and 2 added twice
    // would make the key "0_0_2_2", which no longer names their node.
    removeCombinationIfNeed(base, any);
    std::map<int, int> slotsOfItems;
    for (const auto& [slot, part] : getParts(*record))
        slotsOfItems[part->getId()] = slot;
    showCombination(base, slotsOfItems, record->getGroupSlotVec());
}

void CombineController::playCombinAnimationOnUI(AreaBase* object)
{
    // The slots are thrown away at the end, so no record changes, and hiding or resuming on the
    // map isn't affected by what the UI plays.
    std::vector<int> slots;
    if (object)
        showCombination(object, object->getCombineMap(), slots);
}

/// As one, or each part for itself.
void CombineController::showGroup(AreaBase* base, CombineData& record, bool asOne)
{
    const std::vector<int>& slots = record.getGroupSlotVec();
    // The single slots and the group node are switched in opposite directions, so that a part
    // isn't drawn twice.
    setSlotsVisible(base, slots, !asOne);
    if (Node* const group = getGroupNode(*this, base, slots))
        group->setVisible(asOne);
}

void CombineController::hideCombinationIfNeed(AreaBase* base, int partOid)
{
    CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    if (!record)
        return;
    const std::vector<int>& group = record->getGroupSlotVec();
    const int slot = record->getSlotIdxOfItem(partOid);
    // A part outside the group leaves the animation running. Otherwise it's hidden but stays
    // loaded in its node, ready for resumeCombinationIfNeed.
    if (slot == any || std::find(group.begin(), group.end(), slot) != group.end())
        showGroup(base, *record, false);
}

void CombineController::resumeCombinationIfNeed(AreaBase* base)
{
    CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    const Node* const group = record ? getGroupNode(*this, base, record->getGroupSlotVec()) : nullptr;
    // The child count tells a loaded animation from an empty node. Without this test the single
    // parts would be hidden with nothing in their place.
    if (group && group->getChildCount() > 0)
        showGroup(base, *record, true);
}

void CombineController::removeCombinationIfNeed(AreaBase* base, int slot)
{
    CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    if (!record)
        return;
    const std::vector<int>& group = record->getGroupSlotVec();
    // Taking out a part that plays no role in the group doesn't disturb the animation.
    if (slot != any && std::find(group.begin(), group.end(), slot) == group.end())
        return;
    showGroup(base, *record, false);
    if (Node* const place = getGroupNode(*this, base, group))
        place->removeAllChildren();
    // Comes last, because group refers to this very list and the node can't be found without it.
    record->cleanGroupSlotVec();
}

// Collectable decorations: one bubble of the base tells what the next of them wants

void CombineController::displayCollectableDecorationState(AreaBase* base)
{
    // The cast turns null into null, so callers can pass the result of a lookup by id without a
    // test.
    auto* const ornament = dynamic_cast<Ornament*>(base);
    const CombineData* const record =
        ornament && ornament->isCombinableBase() ? getCombineData(base->getObjectId()) : nullptr;
    if (!record)
        return;
    ornament->resetCleanSlotIdx();
    const GlobalData* const data = GlobalData::instance();
    if (data->isNeighbor())
        showNeighborDecorationState(*ornament, *record);
    else if (data->isMyFarm())
        showOwnDecorationState(*ornament, *record);
}

void CombineController::showNeighborDecorationState(Ornament& base, const CombineData& record)
{
    // The base's own wish for cleaning comes before those of its parts, so its display is left
    // alone. The same goes when the player can't clean here.
    if (base.getDecoState() == WantsCleaning ||
        !controllers()->getCollectableDecorationManager()->canCleanCollectableDecoInNeighbor())
        return;
    auto* const collectable = dynamic_cast<CollectableDecoration*>(&base);
    const std::map<int, AreaBase*> parts = getParts(record);
    for (const auto& [slot, part] : parts)
        if (part->getDecoState() == WantsCleaning)
        {
            base.removeCollectOrCleanSprite();
            base.displayCleanBubbleOnSlot(slot);
            if (collectable)
                collectable->showCleanEffectPanel(false, nullptr);
            // Stops at the first part, so the base carries one bubble: if slots 1 and 3 both want
            // cleaning, it appears on slot 1.
            return;
        }
    if (!collectable)
        return;
    const bool isDone = doAllWantCollecting(&base, parts);
    collectable->showCleanEffectPanel(isDone, isDone ? "finish" : nullptr);
    if (!isDone && base.getDecoState() == WantsHorn && !QMGameStateManager::sharedManager()->isInNPC())
        base.displayHornBubble();
}

void CombineController::showOwnDecorationState(Ornament& base, const CombineData& record)
{
    const std::map<int, AreaBase*> parts = getParts(record);
    // A base with something to collect keeps its own bubble. Its parts get their turn only
    // afterwards.
    if (base.getDecoState() != WantsCollecting)
    {
        base.removeCollectOrCleanSprite();
        for (const auto& [slot, part] : parts)
        {
            auto* const decoration = dynamic_cast<CollectableDecoration*>(part);
            if (!decoration || decoration->getDecoState() != WantsCollecting)
                continue;
            // The picture of the player who cleaned the part takes the place of the reward bubble.
            if (PlayerData* const cleaner = decoration->getCleanPlayer())
                base.addCleanPlayerImageOnSlot(cleaner, slot);
            else
                base.addCollectRewardBubbleOnSlot(decoration->getDisplayedCollectedReward(), slot);
            break;
        }
    }
    if (auto* const collectable = dynamic_cast<CollectableDecoration*>(&base))
    {
        // Checked whatever bubble was chosen above, so the finishing effect also goes away once
        // one of the decorations has been collected.
        const bool isDone = doAllWantCollecting(&base, parts);
        collectable->showCleanEffectPanel(isDone, isDone ? "finish" : nullptr);
    }
}

// Despite the name it cleans nothing; it works out the bubble of each recorded base anew. Bases
// that aren't on the map arrive as null and are passed over.
void CombineController::cleanAllBaseState()
{
    for (const auto& [baseOid, record] : m_records)
        displayCollectableDecorationState(CGameMapHelper::getAreaByObjId(baseOid));
}

AreaBase* CombineController::getComponentAreaAtSlot(AreaBase* base, int slot)
{
    const CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    const int part = record ? record->getItemInSlot(slot) : any;
    // Covers a missing record, an empty slot and a part that isn't on the map; in each case the
    // caller gets null.
    return part > 0 ? CGameMapHelper::getAreaByObjId(part) : nullptr;
}

// Has to wait until the objects are on the map, since getParts finds parts by their ids there and
// a set would otherwise look incomplete.
void CombineController::updateAllCombineObjsAfterLoading()
{
    for (const auto& [baseOid, record] : m_records)
        // On the island, another object has the number of the base at home.
        if (AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid); base && base->isCombinableBase())
        {
            playAnimationCombination(base, record.get());
            displayCollectableDecorationState(base);
            updateSuperMachine(baseOid, record.get());
        }
}
