/*
 * Runs one input of a classic producer: its pictures, the materials in it and the taps on it. A
 * tap on the box takes a material from the stock, appends it to the input and queues a task; when
 * the task ends, the material counts as loaded and the producer is told to start. Loaded materials
 * therefore come first in the list and those in progress last, with the loaded count as the
 * border. The record's own list is changed at the same places and must stay in step.
 */
#include "Game/Objects/Machines/MachineInput.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineMultiSelectorPopup.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/MachineProductSelectorController.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/ProgressBar.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cstdlib>
#include <memory>

using engine::Point;
using engine::Sprite;
using MachineGoods::idAt;

namespace
{
constexpr int capacity = 3;
constexpr int complete = 100;
constexpr engine::Color3B beingLoaded{0, 255, 0};
constexpr engine::Color3B loaded{255, 255, 255};
constexpr const char* gearIcon = "machineGearIcon";

void tell(MakerUI* producer, const char* key, int materialId)
{
    // An unknown material leaves the name in the message empty.
    const StoreData* const material = GlobalData::instance()->getStoreData(materialId);
    producer->showTextAnimation(
        getApp()->getLocalizationManager()->getStringWithString(key, material ? material->getName().c_str() : ""),
        false, false);
}
}

MachineInput::MachineInput(int boxId) : m_boxId(boxId)
{
    // An icon may have to be downloaded first, and this signal tells when it has arrived.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MachineInput::internetImageReady);
}

MachineInput::~MachineInput()
{
    // The queued tasks call back into this object, so they have to go before it does.
    TaskQueue::instance()->removeAppropriateTaskObject(this);
}

MakerUI* MachineInput::getMakerUI() const
{
    // The input hangs on the machine's picture, and the picture on the producer, hence the two
    // steps up. The result is null while the input isn't placed there.
    return getParent() ? dynamic_cast<MakerUI*>(getParent()->getParent()) : nullptr;
}

Sprite* MachineInput::getHintSprite() const
{
    return m_hint;
}

Sprite* MachineInput::getMaterialImage() const
{
    return m_icon;
}

engine::Array* MachineInput::getOfferedMaterials() const
{
    const MakerUI* const producer = getMakerUI();
    engine::Array* const groups = producer ? producer->m_areaData->get_all_rawMaterials() : nullptr;
    // Boxes count from 1 and the groups from 0, so box 2 reads group 1. A box without a group gets
    // null.
    const bool isThere = groups && m_boxId >= 1 && m_boxId <= groups->count();
    return isThere ? dynamic_cast<engine::Array*>(groups->objectAtIndex(m_boxId - 1)) : nullptr;
}

/// What the record says of the input.
engine::Array* MachineInput::getSavedMaterials() const
{
    const MakerUI* const producer = getMakerUI();
    engine::Array* const groups = producer ? producer->m_areaData->curr_rawMaterials.get() : nullptr;
    const bool isThere = groups && m_boxId >= 1 && m_boxId <= groups->count();
    // This is the record's own array, not a copy: what consumeProduct() adds and removeMaterial()
    // takes away changes the record.
    return isThere ? dynamic_cast<engine::Array*>(groups->objectAtIndex(m_boxId - 1)) : nullptr;
}

std::string MachineInput::getSelectedMaterial() const
{
    return idAt(getOfferedMaterials(), m_materialIndex);
}

int MachineInput::getIdForCurrentInputAnimation() const
{
    // The front is the material that materialUsed() will take next. An empty input answers -1.
    return m_materials.empty() ? -1 : std::atoi(m_materials.front().c_str());
}

// Putting it together

void MachineInput::addInputMaterials(const std::vector<std::string>& numbers, int selectedIndex)
{
    // The numbers are appended, so a second call adds to the earlier ones.
    m_materialTypes.insert(m_materialTypes.end(), numbers.begin(), numbers.end());
    m_materialIndex = selectedIndex;
}

std::string MachineInput::getFrameName(const std::string& ending) const
{
    // For producer 40 and box 1, the ending "2_3" gives "40_input_1_2_3.png": the second material
    // at the third level.
    return std::to_string(getMakerUI()->getId()) + "_input_" + std::to_string(m_boxId) + "_" + ending + ".png";
}

/// On the machine's picture. Null without a frame.
Sprite* MachineInput::addPicture(const std::string& ending, const Point& place, int zOrder, bool visible)
{
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(getFrameName(ending));
    Sprite* const sprite = frame ? Sprite::create(frame) : nullptr;
    if (!sprite)
        return nullptr;
    sprite->setAnchorPoint({0, 0});
    sprite->setPosition(place);
    sprite->setVisible(visible);
    getParent()->addChild(sprite, zOrder);
    return sprite;
}

void MachineInput::addInputImages(const Point& box, const Point& fill1, const Point& fill2, const Point& fill3,
                                  int boxZOrder, int hintZOrder)
{
    // The index becomes part of the names of the fill frames, so it has to point to a known
    // material.
    if (!getMakerUI() || m_materialIndex < 0 || static_cast<size_t>(m_materialIndex) >= m_materialTypes.size())
        return;
    m_box = addPicture("input", box, boxZOrder, true);
    m_hint = addPicture("input-hint", box, hintZOrder, false);
    int level = 0;
    // A missing frame still adds a null entry. That keeps the place in m_fills equal to the level,
    // which updateInPutImages() counts on.
    for (const Point& place : {fill1, fill2, fill3})
        m_fills.emplace_back(
            addPicture(std::to_string(m_materialIndex + 1) + "_" + std::to_string(++level), place, hintZOrder, false));
}

void MachineInput::addInputSelecterGear(const Point& gear, const Point& hint)
{
    if (!getMakerUI())
        return;
    m_gear = addPicture("inputGear", gear, 0, true);
    m_gearHint = addPicture("inputGearHint", hint, 0, false);
}

void MachineInput::loadInputsFromAreaData()
{
    // What the record lists counts as loaded at once, since no task stands behind it. The saved
    // list is tidied on the way, so both lists start out with the same length.
    m_materials = MachineGoods::readNumbers(getSavedMaterials(), getOfferedMaterials());
    m_currentMaterialNum = static_cast<int>(m_materials.size());
}

// The icon of the selected product

void MachineInput::setCurrentInputMaterialIndex(int index, const Point& iconPoint)
{
    // The choice is stored before the early return, so it also holds for an input with a single
    // material, which gets no icon.
    m_materialIndex = index;
    MakerUI* const producer = getMakerUI();
    if (m_materialTypes.size() < 2 || !producer)
        return;
    // The icon is created once, with a placeholder and a waiting animation. Later choices reuse
    // the sprite and only load another picture.
    if (!m_icon)
    {
        m_icon = getApp()->getTextureManager()->spriteWithFileNameSafe("test.png");
        m_icon->setAnchorPoint({0, 0});
        m_icon->setPosition(iconPoint);
        fitIcon(waitingPart);
        getParent()->addChild(m_icon, 1);
        engine::String* const waiting = engine::String::create(producer->getWaitingPoint());
        const Point place = QMUtils::getScaledPointFromString(waiting);
        FX::addWaittingAnimation(getParent(), place.x, place.y, getGearWidth() / waitingPart);
    }
    startDownloadCall(std::atoi(idAt(producer->m_areaData->get_all_products(), index).c_str()));
}

float MachineInput::getGearWidth() const
{
    // Without a gear the width cancels out against iconPart in fitIcon(), and the icon measures 24
    // on each side.
    return m_gear ? m_gear->getContentSize().width : iconPart;
}

void MachineInput::fitIcon(float part)
{
    constexpr float iconSize = 24;
    const engine::Size size = m_icon->getContentSize();
    const float side = getGearWidth() / part * iconSize;
    // An empty picture would lead to a division by zero. The axes are scaled apart, so the result
    // is square whatever the shape: for a side of 24, a picture of 48 by 96 is scaled by 0.5 and
    // 0.25.
    if (size.width > 0 && size.height > 0)
    {
        m_icon->setScaleX(side / size.width);
        m_icon->setScaleY(side / size.height);
    }
}

void MachineInput::startDownloadCall(int productId)
{
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(productId, false, gearIcon, 3);
    // Without a path the icon keeps its present picture until internetImageReady() brings one.
    if (path && *path)
        setIconImage(path);
}

void MachineInput::setIconImage(const char* path)
{
    if (!m_icon || !getParent())
        return;
    // The waiting animation ends even if the texture then fails to load; in that case the old
    // picture stays.
    FX::delWaittingAnimation(getParent());
    engine::Texture* const texture = engine::TextureCache::instance()->load(path);
    if (!texture)
        return getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug,
                                                                    "pushNodeToQueue,  type:%s", path);
    Zentik::CGraphicsUtil::resetTextureWithRect(m_icon, texture);
    // The new texture may differ in size, so the scale has to be worked out again.
    fitIcon(iconPart);
}

void MachineInput::internetImageReady(const char* path, const char* id, const char* type)
{
    const MakerUI* const producer = getMakerUI();
    // The signal reports other downloads too. The id is compared with the product selected now, so
    // a late picture of an earlier choice doesn't replace the current one.
    if (producer && path && id && type && std::string(type) == gearIcon &&
        idAt(producer->m_areaData->get_all_products(), m_materialIndex) == id)
        setIconImage(path);
}

// What is in it

void MachineInput::updateInPutImages(bool full)
{
    // A full view shows three of the selected material, whatever the input really holds. Otherwise
    // each level shows the material at its own place, as kinds may be mixed.
    const int count = full ? capacity : static_cast<int>(m_materials.size());
    for (int level = 0; level < static_cast<int>(m_fills.size()); ++level)
    {
        Sprite* const fill = m_fills[static_cast<size_t>(level)];
        if (!fill)
            continue;
        // Each level is hidden first, so leaving the turn early for an empty level or a missing
        // frame leaves nothing outdated on the screen.
        fill->setVisible(false);
        if (level >= count)
            continue;
        const std::string number = full ? std::to_string(m_materialIndex + 1) : m_materials[static_cast<size_t>(level)];
        engine::SpriteFrame* const frame =
            engine::SpriteFrameCache::instance()->frame(getFrameName(number + "_" + std::to_string(level + 1)));
        if (!frame)
            continue;
        fill->setDisplayFrame(frame);
        // With three materials and a loaded count of 1, the first level is white and the other two
        // are green until their tasks end.
        fill->setColor(full || level < m_currentMaterialNum ? loaded : beingLoaded);
        fill->setVisible(true);
    }
}

void MachineInput::materialUsed()
{
    removeMaterial(0);
}

int MachineInput::getLoadedNum(int materialIndex) const
{
    // Those that are still being loaded come last.
    const auto end = m_materials.begin() + std::min<std::ptrdiff_t>(m_currentMaterialNum, std::ssize(m_materials));
    // With "2", "1", "2" in the input and two of them loaded, index 1 looks for "2" and counts
    // one; the third is still in progress.
    return static_cast<int>(std::count(m_materials.begin(), end, std::to_string(materialIndex + 1)));
}

void MachineInput::takeMaterial(int materialIndex)
{
    // The search starts at the front, so a loaded material is taken before one of the same kind
    // that is still in progress.
    const auto found = std::ranges::find(m_materials, std::to_string(materialIndex + 1));
    if (found != m_materials.end())
        removeMaterial(static_cast<size_t>(found - m_materials.begin()));
}

void MachineInput::removeMaterial(size_t place)
{
    // The count can't fall below zero, even when the input is already empty.
    m_currentMaterialNum = std::max(0, m_currentMaterialNum - 1);
    if (place >= m_materials.size())
        return;
    m_materials.erase(m_materials.begin() + static_cast<std::ptrdiff_t>(place));
    engine::Array* const saved = getSavedMaterials();
    // The record's entry at the same place goes as well. If only one list shrank, later removals
    // would take the wrong material from the other.
    if (saved && static_cast<size_t>(saved->count()) > place)
        saved->removeAt(static_cast<int>(place));
    updateInPutImages(false);
}

void MachineInput::consumeProduct()
{
    MakerUI* const producer = getMakerUI();
    const std::string material = getSelectedMaterial();
    // Everything that could refuse the material is tested before the stock is touched, as nothing
    // below gives it back.
    if (!producer || material.empty() || getInputCount() >= capacity)
        return;
    AreaData* const record = producer->m_areaData;
    // Stock, experience and record change now, before the task has run. postInput() merely turns
    // the waiting material into a loaded one.
    record->consumeProduct(material.c_str());
    GlobalData::instance()->addExperience(1);
    const std::string number = std::to_string(m_materialIndex + 1);
    m_materials.push_back(number);
    if (engine::Array* const saved = getSavedMaterials())
        saved->addObject(engine::String::create(material));
    // The loaded count isn't raised yet, so the picture drawn next shows the new material in
    // green.
    ++m_pendingNum;
    updateInPutImages(false);
    // The task gets the material's number from 1, while the server action below gets its id.
    TaskQueue::instance()->addTask(
        {this, &MachineInput::preInput}, {this, &MachineInput::postInput},
        GameScene::getSceneByType(producer->getOwnerScene()), getProgressBarPosition(),
        actionParameters({{"name", Zentik::localized("progressbar_title_refilling")}, {"materialId", number}}), false);

    engine::Dictionary* const parameters = actionParameters({{"raw_material", material}});
    // This has to come before the action is saved, so that the place travels with it.
    MachineGoods::addPlaceWhileMoving(parameters, producer);
    QMGameStateController::instance()->saveAction(record, "objects", "feed_object", parameters, 0, 1, true);
    getApp()->getEventCenter()->sigGameEvent(
        QMEvent("refill_object", std::to_string(producer->getId()), 1, ("raw_material:" + material).c_str()));
}

void MachineInput::preInput(engine::Object*)
{
    constexpr float interval = 0.1f;
    // While the task runs, the bar's place is worked out again every tenth of a second.
    if (getParent())
        schedule({this, &MachineInput::updateProgressBarPosition}, interval);
}

void MachineInput::postInput(engine::Object*)
{
    unschedule({this, &MachineInput::updateProgressBarPosition});
    MakerUI* const producer = getMakerUI();
    // Without a waiting material there is nothing to turn into a loaded one, so the counts stay as
    // they are.
    if (!producer || m_pendingNum < 1)
        return;
    // Both counts change together, one up and one down. With one loaded and two waiting, this
    // gives two and one.
    ++m_currentMaterialNum;
    --m_pendingNum;
    updateInPutImages(false);
    producer->showTextAnimation("+1 XP", true, false);
    // The start comes after the count is raised, so the producer finds the new material loaded.
    producer->startProduct();
    // This is just the text; no point is deducted in this method.
    if (producer->isAutomationEnabled())
        producer->showTextAnimation("-1 OP", true, false);
}

Point MachineInput::getProgressBarPosition()
{
    const MakerUI* const producer = getMakerUI();
    return producer ? progressBarPlaceOf(*producer) : Point();
}

void MachineInput::updateProgressBarPosition(float)
{
    if (!getHide())
        TaskQueue::instance()->updateProgressBarPosition(getProgressBarPosition());
}

// Why it can't be filled

void MachineInput::showInputFullMessage(int materialId)
{
    if (MakerUI* const producer = getMakerUI())
        tell(producer, "INPUT_BOX_FULL_MESSAGE", materialId);
}

void MachineInput::showFalseInputMessage(int materialId)
{
    MakerUI* const producer = getMakerUI();
    if (!producer)
        return;
    const StoreData* const material = GlobalData::instance()->getStoreData(materialId);
    // Goes from the material to the item that produces it. If that item isn't a seed, or either is
    // unknown, there is no field to point to and the general message is shown.
    const StoreData* const source = material ? GlobalData::instance()->getStoreData(material->getProducer()) : nullptr;
    if (!source || source->getType() != "seeds")
        return tell(producer, "tip_none_product", materialId);

    // The message starts from the case that nothing is planted and is raised by what the map
    // holds: a growing plant means waiting, a ripe one harvesting. With plants at 40 and 100
    // percent, the ripe one decides, whichever comes first, and ends the search.
    const char* message = "PLANT_FIRST_MESSAGE";
    for (AreaBase* const object : mapOf(producer)->getObjects())
    {
        if (object->getId() != source->getId() || object->m_areaData->getType() != "seeds")
            continue;
        message = "WAIT_FOR_TIME_MESSAGE";
        if (object->remainingProcessingTimeInPercentage() < complete)
            continue;
        message = "HARVEST_FIRST_MESSAGE";
        break;
    }
    tell(producer, message, materialId);
}

// Taps

void MachineInput::onEnter()
{
    Node::onEnter();
    // Touches are taken only between onEnter() and onExit(), so each start has its stop.
    startTouches(this, false);
}

void MachineInput::onExit()
{
    stopTouches(this);
    Node::onExit();
}

void MachineInput::showHints(bool box, bool gear)
{
    if (m_hint)
        m_hint->setVisible(box);
    if (m_gearHint)
        m_gearHint->setVisible(gear);
}

bool MachineInput::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    MakerUI* const producer = getMakerUI();
    GameMap* const map = producer ? mapOf(producer) : nullptr;
    // All of these leave the touch to others. The map's flag matters between objects: whoever
    // takes the touch first sets it, and the rest step back.
    if (!map || !producer->isInteractEnabled() || !CGuideService::instance()->isEnableTouchAreaID(producer->getId()) ||
        AchievementHouse::sharedInstance()->isTouched(touch) || producer->isInLockedTile() ||
        map->isAreaBaseHandledTouch() || !GlobalData::instance()->isMyFarm() ||
        AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    const int state = map->getState();
    const bool isOnGear = m_gear && containsTouchLocation(touch, m_gear);
    const bool isOnBox = m_box && containsTouchLocation(touch, m_box);
    // A touch counts in the normal state or while seeds are being planted, and it must hit the
    // gear or the box.
    if ((state != GameMapState_normal && state != GameMapState_seed) || (!isOnGear && !isOnBox))
        return false;
    m_hasMoved = false;
    // Touching a machine ends the planting.
    if (state == GameMapState_seed)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    // Where gear and box overlap, the gear wins, both in the hint and later in ccTouchEnded().
    showHints(!isOnGear, isOnGear);
    producer->setSlotTouched(true);
    // Claims the touch, which makes the test above fail for the other inputs.
    map->setAreaBaseHandledTouch(true);
    return true;
}

void MachineInput::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // One move is enough to turn the tap into a drag, and ccTouchEnded() then does nothing more
    // than hide the hints. The gear's hint stays until then, the box's goes at once.
    m_hasMoved = true;
    showHints(false, m_gearHint && m_gearHint->isVisible());
}

void MachineInput::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    showHints(false, false);
    MakerUI* const producer = getMakerUI();
    if (m_hasMoved || !producer)
        return;
    // The order sets the priority: a producer fed by a skill, then a large order, then the gear
    // and last the box. During the first two, a tap on either part does the same.
    if (producer->getIsWildHungerEnabled())
    {
        if (producer->remainingProcessingTimeInPercentage() >= complete)
            producer->tryCollectSkillProducts(0);
        else
            producer->showStatusUI(false);
    }
    else if (controllers()->getBatchProducingController()->getContext()->isInBatchProducing(producer->m_areaData))
        CBatchProducingLayer::onBatchProducibleTapped(producer);
    else if (m_gear && containsTouchLocation(touch, m_gear))
    {
        // In guide mode the tap on the gear is used up without effect, and doesn't fall through to
        // the box.
        if (!CGuideService::instance()->isInGuideMode())
            openSelector();
    }
    else if (m_box && containsTouchLocation(touch, m_box))
        onBoxTapped(producer);
}

void MachineInput::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    showHints(false, false);
}

void MachineInput::onBoxTapped(MakerUI* producer)
{
    // The map remembers the tap even for an automated producer, which isn't filled by hand and
    // returns right after.
    mapOf(producer)->setLastTapedItem(producer);
    if (producer->isAutomationEnabled())
        return;
    const std::string material = getSelectedMaterial();
    const int materialId = std::atoi(material.c_str());
    // A full input is reported before the stock is looked at, so the player isn't sent for a
    // material that wouldn't fit.
    if (getInputCount() >= capacity)
        showInputFullMessage(materialId);
    else if (producer->m_areaData->canConsumeProduct(material.c_str()))
        consumeProduct();
    else
        showFalseInputMessage(materialId);
    // The sound follows each of the three outcomes, also a refusal.
    getApp()->getAudioService()->playEffect("machine.mp3");
}

void MachineInput::openSelector()
{
    // The controller is made first because it knows which selector fits. The panel takes it over
    // through release(); for the simple popup it is destroyed when this method ends.
    auto controller = std::make_unique<MachineProductSelectorController>(this);
    if (controller->isNewProductSelectorAvailable())
        MachineGoods::showSelector(MachineProductSelector::create(controller.release()));
    else
        MachineMultiSelectorPopup::show(this);
}
