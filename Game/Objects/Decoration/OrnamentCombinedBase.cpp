/*
 * Lets a decoration serve as a base with parts in slots: its layout grows with the upgrade level,
 * taps and bubbles are passed on to the parts, and storing is guarded. The parts aren't held here;
 * CombineController knows the object ids in the slots, and findPart turns them into areas, or null
 * for an empty slot. The bubbles share the one from getBubble, and m_cleanSlotIndex remembers the
 * slot it was moved over, so that a tap reaches the right part. A finished level arrives through
 * performCustomActions, and displayUIOfCurrLevel fits the picture to the level.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CombinedBases/CombineConfig.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Objects/CombinedBases/MachineBaseUpgradeLayer.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"
#include "Game/Objects/NewMachines/NewMachineCapacityPlugIn.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/CollectRewardData.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int levelComplete = 1;
constexpr int mostLevels = 5;
constexpr int questionLevel = 10;
constexpr int storageQuestion = 123;

CombineController& combining()
{
    return *controllers()->getCombineController();
}

AreaBase* findPart(const CombineData& parts, int slot)
{
    const int part = parts.getItemInSlot(slot);
    return part > 0 ? CGameMapHelper::getAreaByObjId(part) : nullptr;
}

bool isKeptInLab(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item && item->isInLabBarn();
}

void addToMiddle(Node* area, Node* child)
{
    const Size& size = area->getContentSize();
    child->setPosition(size.width / 2, size.height / 2);
    area->addChild(child);
}
}

// A base that grows with its level

void Ornament::createSizeChangeableUI()
{
    placeBaseSprite(Sprite::create(), m_areaData->getFlipped() == 1);
    const std::string sheet = QMUtils::getAvailableResourcePath("decorations_fx/MachineArea.plist");
    if (!sheet.empty())
        getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    // The sheet is loaded before the layout, so that its frames are at hand when the layout is
    // built. Without a layout the root stays null, and displayUIOfCurrLevel then does nothing.
    m_sizeChangeableRoot = addLayout();
    if (!m_sizeChangeableRoot)
        return;
    startAnimating();
    addCommonEffects();
    addMachinePlaceHolderBoard();
    displayUIOfCurrLevel();
    startLevelUpUIAction();
    showReward();
}

void Ornament::addMachinePlaceHolderBoard()
{
    // The machine test comes first, so a base that passed both would get the machine board; one
    // that passes neither gets none.
    Node* const area = m_sizeChangeableRoot ? getChildNode("areaBoard") : nullptr;
    const char* const file = !area                             ? nullptr
                             : combining().isMachineBase(this) ? "decorations_fx/MachineArea_board.ccbi"
                             : combining().isAnimalBase(this)  ? "decorations_fx/AnimalArea_board.ccbi"
                                                               : nullptr;
    const std::string path = file ? QMUtils::getAvailableResourcePath(file) : "";
    Node* const board =
        path.empty() ? nullptr : getApp()->getLayoutManager()->loadCCBILayoutFromCache(path.c_str(), this);
    if (!board)
        return;
    addToMiddle(area, board);
    addMachinePlaceHolderIcon();
}

void Ornament::addMachinePlaceHolderIcon()
{
    Node* const area = getChildNode("machine_icon");
    if (!area)
        return;
    const std::string id = std::to_string(getId());
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(
        (QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/MachineArea_" + id + ".png").c_str());
    const Size& room = area->getContentSize();
    const Size& size = icon->getContentSize();
    // The smaller ratio keeps the whole icon inside: a picture of 200 by 100 in a room of 100 by
    // 80 gets min(0.5, 0.8) and becomes 100 by 50.
    icon->setScale(std::min(room.width / size.width, room.height / size.height));
    addToMiddle(area, icon);
}

void Ornament::showMachinePlaceHolderNode(bool visible)
{
    if (Node* const board = getChildNode("areaBoard"))
        board->setVisible(visible);
}

void Ornament::displayUIOfCurrLevel()
{
    if (!m_baseSprite || !m_sizeChangeableRoot)
        return;
    // The level is raised to at least 1 first, then offset and size are brought up to date, as
    // both are used below.
    m_areaData->setUpgradeLevel(std::max(1, m_areaData->getUpgradeLevel()));
    combining().updateAreaDataOffsetAndSize(m_areaData);
    const Size size = m_sizeChangeableRoot->getContentSize();
    const Point middle(size.width / 2, size.height / 2);
    Point shown = middle;
    for (int level = 1; level <= mostLevels; ++level)
    {
        Node* const area = getChildNode(("area" + std::to_string(level)).c_str());
        if (!area)
            continue;
        // The areas add up: at level 3, area1 to area3 are visible, area4 and area5 hidden. Levels
        // the layout has no area for are skipped.
        area->setVisible(level <= m_areaData->getUpgradeLevel());
        if (level != m_areaData->getUpgradeLevel())
            continue;
        area->setContentSize(size);
        shown = area->getPosition();
    }
    m_baseSprite->setContentSize(size);
    const float x = static_cast<float>(m_areaData->getOffsetX());
    const bool isMirrored = m_areaData->getFlipable() && m_areaData->getFlipped() != 0;
    m_baseSprite->setPosition(isMirrored ? -x : x, static_cast<float>(m_areaData->getOffsetY()));
    // Shifts the layout so that the current area lands in the middle: with the middle at 100, 100
    // and the area at 120, 90, the root goes to 80, 110. If no area was found, shown is still the
    // middle and the root is simply centred.
    m_sizeChangeableRoot->setPosition(middle + (middle - shown));
    setContentSize(getFootprintSize());
    // The box was made for the old footprint, so one that is there is built anew.
    if (getSelectBox())
    {
        removeSelectBox();
        addSelectBox(movedColor, movedOpacity);
    }
}

void Ornament::performCustomActions(int action)
{
    if (!m_areaData->isVariSizeCombinableBase())
        return AreaBase::performCustomActions(action);
    if (action != levelComplete)
        return;
    // The gathered materials belonged to the finished level, so going from 2 to 3 begins with
    // none. Both are set before startLevelUpUIAction, which has to meet the new state.
    m_areaData->setUpgradeLevel(m_areaData->getUpgradeLevel() + 1);
    m_areaData->forgetObtainedMaterials();
    startLevelUpUIAction();
    if (MachineBaseUpgradeLayer* const growth = MachineBaseUpgradeLayer::create(this))
        GameScene::sharedInstance()->addChild(growth, BIGGER_ZORDER);
    // Saved on the next tick and not now, so that the delivery still running can finish its own
    // work first.
    if (m_isDelivering)
        scheduleOnce({this, &Ornament::saveLevel}, 0);
}

void Ornament::saveLevel(float)
{
    saveFinishedLevel(m_areaData);
}

void Ornament::postUpgradeOfSuperMachineBase()
{
    auto* const area = dynamic_cast<MapAreaBase*>(getParent());
    GameMap* const map = mapOf(this);
    if (!area || !map)
        return;
    std::set<AreaBase*> plots;
    // It may stay if it lies within its area and hits neither objects nor plots. isCollision fills
    // plots, so the set is tested after that call.
    if (area->isObjInAreaRange(this) && !map->isCollision(this, &plots) && plots.empty())
    {
        // Another area may own its far corner now.
        const engine::Ref<Ornament> self(this);
        // The parent may hold the last other reference, so self keeps the base alive until the map
        // has it again. Adding it anew lets the map choose the area by the new size.
        removeFromParent(false);
        map->removeObjectFromMapArea(this);
        return map->addObjectToMapArea(this);
    }
    // It has outgrown its place, and the player finds a new one.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_mapEdit);
    GameMapEditLayer* const editor = map->getMapEditLayer();
    if (!editor)
        return;
    CGameMapHelper::showTopTipMessage(Zentik::localized("machine_upgrade_replace_tips"));
    // The move is requested and the waiting actions are posted before the data says that the base
    // lies in the hub.
    combining().requestMoveToHub(getObjectId());
    QMGameStateManager::sharedManager()->postActions(true);
    m_areaData->setPlaceType(storeInTemporyArea);
    m_areaData->setIsInServerHub(true);
    editor->addTempAreaWhenInit({this}, true, false);
}

// Its parts

void Ornament::postAttachComponent(int slot)
{
    if (slot == SuperMachineSlotMachine)
        showMachinePlaceHolderNode(false);
}

void Ornament::postDetachComponent()
{
    const Node* const slot = getChildSlotNode(SuperMachineSlotMachine);
    // The board returns only when the slot's node is empty, so taking out another part doesn't put
    // it over a machine that is still there.
    if (slot && slot->getChildCount() == 0)
        showMachinePlaceHolderNode(true);
    if (getDecoState() != 1)
        removeCollectOrCleanSprite();
}

// False leaves the tap to the caller: there was no touch, no machine in the slot, or the touch
// missed it.
bool Ornament::handleChildMachine(engine::Touch* touch)
{
    const CombineData* const parts = touch ? combining().getCombineData(getObjectId()) : nullptr;
    auto* const machine = parts ? dynamic_cast<NewMachine*>(findPart(*parts, SuperMachineSlotMachine)) : nullptr;
    if (!machine || !machine->isAreaBaseTouched(touch))
        return false;
    machine->onClicked();
    return true;
}

bool Ornament::handleCleanOrCollectChildCollectable()
{
    // An index below 0 means that no slot is waiting for a tap. A part of another type counts as
    // none.
    auto* const part =
        m_cleanSlotIndex < 0
            ? nullptr
            : dynamic_cast<CollectableDecoration*>(combining().getComponentAreaAtSlot(this, m_cleanSlotIndex));
    if (!part)
        return false;
    if (GlobalData::instance()->isNeighbor())
        part->AreaOnClickedInNeighbor();
    else
        part->AreaOnClickedAtHome();
    part->showCleanEffectPanel(false, nullptr);
    // The old bubble goes before the state is displayed again, or the bubble of the next waiting
    // part would be removed with it.
    removeCollectOrCleanSprite();
    combining().displayCollectableDecorationState(this);
    return true;
}

// What its collectable decorations want, told in a bubble

void Ornament::showStateBubble(const char* picture)
{
    if (m_areaData->isGalleryMode())
        return;
    getBubble()->setBubbleItem(picture);
    getBubble()->setBubbleBG("bubble_collect.png");
    getBubble()->showBubble();
}

void Ornament::displayCleanBubble()
{
    showStateBubble("bubble_brush.png");
}

void Ornament::displayHornBubble()
{
    showStateBubble("bubble_loudspeaker.png");
}

void Ornament::addCollectRewardBubble(const CollectRewardData* reward)
{
    if (!reward || m_areaData->isGalleryMode())
        return;
    if (const RewardKind* const kind = findRewardKind(*reward))
        getBubble()->setBubbleItem(kind->picture);
    else if (reward->kind == COLLECT_REWARD_DATA_PRODUCT || reward->kind == COLLECT_REWARD_DATA_ITEM)
    {
        m_rewardItemId = reward->itemId;
        if (m_rewardItemId != 0)
            getBubble()->setBubbleItem(std::to_string(m_rewardItemId));
    }
    else
        return;
    getBubble()->showBubble();
}

void Ornament::addCleanPlayerImage(PlayerData* player)
{
    constexpr float side = 40;
    if (!player || m_areaData->isGalleryMode())
        return;
    Node* icon = nullptr;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const char* const picture = player->getPic();
    // Without a picture the general head is shown, and with ".gif" anywhere in its address a stock
    // portrait. Otherwise AvatarUtil fills an empty node with a side of 40 scaled units.
    if (!picture)
        icon = textures->spriteWithFrameNameSafe("bubble_head.png");
    else if (std::string_view(picture).find(".gif") != std::string_view::npos)
        icon = textures->spriteWithFileNameSafe("facebook_mugshot.jpg");
    else
    {
        icon = Node::create();
        const float size = getApp()->getGraphicsContext()->adjustedScale(side);
        icon->setContentSize({size, size});
        AvatarUtil::initNeighborAvatar(icon, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player,
                                       false);
    }
    getBubble()->setBubbleItem("");
    getBubble()->showBubble();
    icon->setAnchorPoint({0.5f, 0.5f});
    // Turned over once more, so that the face isn't mirrored along with a flipped decoration.
    if (m_areaData->getFlipped() >= 1)
        icon->setScaleX(-icon->getScaleX());
    getBubble()->setItemIcon(icon);
}

/// Moves the bubble over a slot, whose decoration then gets the taps.
bool Ornament::showOverSlot(int slot)
{
    Node* const node = m_baseSprite ? getChildSlotNode(slot) : nullptr;
    if (!node)
        return false;
    adjustBubbleToNode(node);
    m_cleanSlotIndex = slot;
    return true;
}

void Ornament::displayCleanBubbleOnSlot(int slot)
{
    // Tested before the bubble is shown, or it would appear over the base with no slot behind it.
    // Moving comes after showing, as adjustBubbleToNode needs the bubble's background.
    if (!getChildSlotNode(slot))
        return;
    displayCleanBubble();
    showOverSlot(slot);
}

void Ornament::addCollectRewardBubbleOnSlot(const CollectRewardData* reward, int slot)
{
    if (!getChildSlotNode(slot))
        return;
    addCollectRewardBubble(reward);
    showOverSlot(slot);
}

void Ornament::addCleanPlayerImageOnSlot(PlayerData* player, int slot)
{
    if (!getChildSlotNode(slot))
        return;
    addCleanPlayerImage(player);
    showOverSlot(slot);
}

void Ornament::adjustBubbleToNode(Node* node)
{
    Node* const bubble = getBubble()->getBubbleBackGround();
    if (!bubble || !node)
        return;
    const Size& size = node->getContentSize();
    // The top middle of the node goes through world coordinates into those of the main picture.
    // The bubble then sinks by half its height over the density: a height of 120 at a density of 2
    // makes 30.
    const Point top = m_baseSprite->convertToNodeSpace(node->convertToWorldSpace({size.width / 2, size.height}));
    const float density = engine::Director::instance()->getContentScaleFactor();
    bubble->setPosition(top.x, top.y - bubble->getContentSize().height / 2 / density);
}

void Ornament::removeCollectOrCleanSprite()
{
    // Uses m_bubble itself, since getBubble would make a bubble merely to take it away.
    if (m_bubble)
        m_bubble->removeBubble(m_baseSprite);
}

// Before it is stored

/// What would have to go into the laboratory's barn.
int Ornament::countLabProducts(const CombineData& parts) const
{
    int count = 0;
    // By-products count from the first one on, if the catalogue keeps them in that barn. Entries
    // that aren't strings are passed over.
    if (const auto* const plugIn =
            dynamic_cast<const NewMachineByproductPlugIn*>(findPart(parts, SuperMachineSlotByProduct)))
        for (const engine::Object* const product : *plugIn->m_areaData->curr_products)
            if (const auto* const id = dynamic_cast<const engine::String*>(product); id && isKeptInLab(id->toInt()))
                ++count;
    constexpr size_t placesInTray = 3;
    if (const auto* const machine = dynamic_cast<const NewMachine*>(findPart(parts, SuperMachineSlotMachine)))
    {
        const std::vector<int> products = machine->getCurrProduct();
        // The first three products don't count: of five that belong in the barn, those at index 3
        // and 4 do, which makes 2.
        for (size_t i = placesInTray; i < products.size(); ++i)
            count += isKeptInLab(products[i]) ? 1 : 0;
    }
    return count;
}

void Ornament::askBeforeStorage(const char* text, bool canGoOn)
{
    Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    if (!hud)
        return;
    QMAlertWindow* const window =
        QMAlertWindow::create(text, this, Zentik::localized("OK"), canGoOn ? Zentik::localized("cancel") : nullptr);
    window->showIcon(IconType_Item, getId());
    // Without a cancel button the window is a mere notice, and its tag of -1 keeps
    // clickedButtonAtIndex from acting on OK.
    hud->addChild(window, questionLevel, canGoOn ? storageQuestion : -1);
}

// True lets the storing go on at once. False means that a part took the tap, that the storing is
// refused, or that the player is asked first.
bool Ornament::checkBeforeStorage()
{
    if (handleCleanOrCollectChildCollectable())
        return false;
    const CombineConfig* const config = combining().getCombineConfig(getId());
    const CombineData* const parts = combining().getCombineData(getObjectId());
    // Taken from the configuration and not from the slot, so the type is known even while no
    // machine is in place.
    const StoreData* const machineItem =
        config && parts ? GlobalData::instance()->getStoreData(config->getOneChildIdOfSlot(SuperMachineSlotMachine))
                        : nullptr;
    if (!machineItem)
        return true;
    const std::string type = machineItem->getType();
    if (type != "gear" && type != "animals")
        return true;

    // Checked before the question below, as the player can't overrule it: one free place for two
    // products refuses, two for two pass.
    if (LabBarnController::instance()->getAvailableCapacity() < countLabProducts(*parts))
    {
        askBeforeStorage(Zentik::localized("rare_barn_over_limit"), false);
        return false;
    }
    const auto* const machine = dynamic_cast<const NewMachine*>(findPart(*parts, SuperMachineSlotMachine));
    const auto* const capacity =
        dynamic_cast<const NewMachineCapacityPlugIn*>(findPart(*parts, SuperMachineSlotCapacity));
    // There is something to ask only if both machine and capacity plug-in are there and the
    // materials exceed what the machine holds without the plug-in.
    if (!machine || !capacity || !machine->isCurrMaterialsOverOriginCapacity())
        return true;
    askBeforeStorage(getApp()->getLocalizationManager()->getStringWithString("storage_super_deco_full",
                                                                             capacity->m_areaData->getName().c_str()),
                     true);
    return false;
}

void Ornament::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    GameMap* const map = mapOf(this);
    // Acts on OK to the storage question alone. The window may be null and is tested before its
    // tag is read.
    if (index == AlertButtonOk && window && window->getTag() == storageQuestion && map)
        map->onMapObjSelected(this);
}
