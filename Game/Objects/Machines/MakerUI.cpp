/*
 * Runs a producing machine: its picture, inputs, tray, production clock and taps.
 * loadInputsOutputs() restores the stored state and calls startProduct(), which notes a start time
 * and starts the timeline. finishProduct() puts a product in the tray, uses up materials and
 * begins the next round or calls stopProduction(). They share the start time in the record, where
 * 0 means that nothing is in work. Wild hunger, batches and automation have rules of their own, so
 * many methods ask for them first. An ordinary tap ends in doComplexMakerTapActions().
 */
#include "Game/Objects/Machines/MakerUI.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/AutomationSwitch.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/BeesSprite.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::Sprite;
using MachineGoods::idAt;

namespace
{
constexpr int capacity = 3; ///< of each input, and of the tray
// Also the answer when no timeline runs, so the tap code reads it as idle.
constexpr int complete = 100;
// Timelines are counted in tenths of a second: a product that takes 60 seconds gets 600 slots.
constexpr int slotsPerSecond = 10;
constexpr int pictureLevel = 10;

int now()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

bool isInBatch(const MakerUI* producer)
{
    return controllers()->getBatchProducingController()->getContext()->isInBatchProducing(producer->m_areaData);
}

bool isEmpty(const MachineInput* input)
{
    return input->getCurrentMaterialNum() < 1;
}

// An input with a single material type leaves nothing to select. The methods that look for the
// chosen product or material pass over such inputs.
bool hasChoice(const MachineInput* input)
{
    return input->getInputMaterialTypeArray().size() > 1;
}

void save(MakerUI* producer, const char* type, const char* method)
{
    QMGameStateController::instance()->saveAction(producer->m_areaData, type, method, nullptr, 0, 1, true);
}
}

MakerUI::MakerUI(AreaData* record) : ContructableAreaBase(record)
{
    // Without a record there is nothing to read, and the members keep their initial values.
    if (!record)
        return;
    m_id = record->getId();
    // A copy, which updateAnimals() has to refresh when the record's time changes.
    m_productTime = record->getCollectInTime();
    m_isAnimal = record->getType().starts_with("animals");
}

MakerUI::~MakerUI()
{
    m_id = -1;
    // Stopped explicitly, since another reference could keep the manager alive after the machine
    // has gone.
    if (m_animationManager)
        m_animationManager->stopAnimation();
    if (m_bees)
        m_bees->clearMakeUI();
}

// The pictures

void MakerUI::createMakerUI()
{
    // For id 7 this is 7/texture.plist below the resource path, and the picture is its frame
    // 7_base.png. The sheet has to be loaded before the frame is asked for.
    const std::string sheet =
        QMUtils::getDocumentResourcePath(false, m_id) + "/" + std::to_string(m_id) + "/texture.plist";
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    if (m_areaData->getKind() == "hive")
        textures->loadTextureSheetToTexSet(sheet.c_str());
    else
        textures->loadTextureSheet(sheet.c_str());
    showPicture(textures->spriteWithFrameNameSafe((std::to_string(m_id) + "_base.png").c_str()), pictureLevel);
    // showPicture() has mirrored the picture itself but placed it at the plain offset. The offset
    // is mirrored here, so 12 becomes -12.
    if (m_areaData->getFlipped() > 0)
        m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    renewTimeline();
}

void MakerUI::createNeighborMakerUI()
{
    const std::string path =
        QMUtils::getDocumentResourcePath(true, m_id) + "/" + std::to_string(m_id) + "_neighbor.png";
    // Without the image the old picture is still removed, and the machine stands without one. No
    // timeline is made here, so startProduct() does nothing unless one exists already.
    showPicture(QMUtils::isImageResourceAvailable(path) ? Sprite::create(path) : nullptr, 0);
}

void MakerUI::createIncompleteMakerUI()
{
    const std::string path =
        QMUtils::getDocumentResourcePath(false, m_id) + "/" + std::to_string(m_id) + "/incomplete.png";
    showPicture(QMUtils::isImageResourceAvailable(path) ? Sprite::create(path) : nullptr, 0);
}

/// In place of the old one.
void MakerUI::showPicture(Sprite* picture, int zOrder)
{
    if (m_baseSprite)
        m_baseSprite->removeFromParent();
    m_baseSprite = picture;
    // The old picture has gone by now. While there is none, addSprite() adds nothing.
    if (!picture)
        return;
    picture->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(picture));
    // A negative x scale mirrors the picture. It has to follow setScale(), which sets both axes
    // and would undo it.
    if (m_areaData->getFlipped() > 0)
        picture->setScaleX(-picture->getScaleX());
    picture->setPosition(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    addChild(picture, zOrder);
}

void MakerUI::renewTimeline()
{
    if (m_animationManager)
    {
        // The old timeline is stopped before it is let go, so two never run for the same machine.
        m_animationManager->stopAnimation();
        m_animationManager->removeFromParent();
    }
    // adopt() takes over the reference that comes with new. Counting another would keep the
    // manager alive for good.
    m_animationManager = engine::Ref<AnimationManager>::adopt(new AnimationManager(m_productTime * slotsPerSecond));
    addChild(m_animationManager);
}

void MakerUI::assembleIncompleteUI()
{
    UIFactory::assembleMakerUI(this);
}

// Putting it together

void MakerUI::addMachineInput(MachineInput* input)
{
    m_inputs.emplace_back(input);
}

void MakerUI::setMachineOutput(MachineOutput* output)
{
    m_output = output;
}

MachineOutput* MakerUI::getMachineOutput() const
{
    return m_output;
}

// Parts are children of the base picture and move and mirror with it, so that picture must exist
// first. The position is that of the part's lower left corner. The part number is the key for
// getSprite(); animals use the numbers from 1.
void MakerUI::addSprite(int part, const std::string& frameName, const engine::Point& position, bool visible, int zOrder)
{
    Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(frameName.c_str());
    if (!sprite || !m_baseSprite)
        return;
    sprite->setAnchorPoint({0, 0});
    sprite->setPosition(position);
    sprite->setVisible(visible);
    m_baseSprite->addChild(sprite, zOrder);
    m_parts[part] = sprite;
}

Sprite* MakerUI::getSprite(int part) const
{
    const auto found = m_parts.find(part);
    return found == m_parts.end() ? nullptr : found->second.get();
}

AnimationManager* MakerUI::getAnimationManager() const
{
    return m_animationManager;
}

void MakerUI::setBees(BeesSprite* bees)
{
    m_bees = bees;
}

BeesSprite* MakerUI::getBees() const
{
    return m_bees;
}

void MakerUI::loadInputsOutputs()
{
    for (const auto& input : m_inputs)
    {
        // An input that isn't in the scene tree is reported and left unloaded, while the others go
        // on.
        if (!input->getParent())
        {
            getApp()->getCrashHandler()->reportCrashDebugMessage(
                LogCategory::CrashDebug, "MakerUI::loadInputsOutputs: %d %s", m_id, m_areaData->getName().c_str());
            continue;
        }
        input->loadInputsFromAreaData();
        input->updateInPutImages(false);
    }
    if (m_output)
    {
        m_output->loadOutputsFromAreaData();
        m_output->updateOutPutImages();
    }
    // Comes last, because startProduct() judges by the materials and products just loaded. A
    // floating machine doesn't begin.
    if (!m_areaData->isFloating_)
        startProduct();
}

void MakerUI::startRandomAnimations()
{
    if (m_animationManager)
        m_animationManager->startRandomAniamtions();
}

// Production

bool MakerUI::shouldStartInputProcess()
{
    // Bees that carry honey and aren't on their way back are enough by themselves, whatever the
    // inputs and the tray hold.
    if (m_bees && m_bees->carryingHoney() && !m_bees->comingBack())
        return true;
    // Otherwise each input needs a material and the tray a free place: with two products another
    // may begin, with three it may not. The test for an empty list matters, since none_of() is
    // true without inputs.
    return !m_inputs.empty() && std::none_of(m_inputs.begin(), m_inputs.end(), isEmpty) && m_output &&
           m_output->getCurrentProductNum() < capacity;
}

void MakerUI::startProduct()
{
    // May be called after any change: a timeline that runs already, wild hunger or a lack of
    // materials ends it here.
    if (!m_animationManager || m_animationManager->isScheduled() || getIsWildHungerEnabled() ||
        !shouldStartInputProcess())
        return;
    // A stored start time is kept, so work begun in an earlier session goes on from there. Only a
    // fresh start takes the present time.
    if (m_areaData->getStartTime() < 1)
        setStartTime(now());
    m_animationManager->startAnimation();
    // Asked again, because starting can leave no timeline running when the time is already over.
    if (m_animationManager->isScheduled())
        playStartAnimation();
}

void MakerUI::finishProduct()
{
    // Batches and skills let the machine move only for show: then nothing has begun, or the time is the hunger's.
    if (!m_output || m_output->getCurrentProductNum() >= capacity || m_areaData->getStartTime() < 1 ||
        getIsWildHungerEnabled())
        return;
    if (std::any_of(m_inputs.begin(), m_inputs.end(), isEmpty)) // a batch has taken what was in work
        return stopProduction();
    // The product's id is read from the inputs, so this has to happen before materialUsed()
    // changes them.
    m_output->addProduct(getOutPutProductId());
    if (m_bees)
    {
        m_bees->setProductFinished();
        CGuideService::instance()->onHoneyProduced(this);
    }
    for (const auto& input : m_inputs)
        input->materialUsed();
    // Asked again with the new counts: the last material may have been used, or the tray may just
    // have become full.
    if (!shouldStartInputProcess())
        return stopProduction();
    // The next product begins when this one was due and not now, so time away from the game
    // counts. Started at 1000 with 60 seconds, the next starts at 1060, even if it is 1200 by now
    // and that one is over as well.
    setStartTime(static_cast<int>(m_areaData->getStartTime()) + m_productTime);
    m_animationManager->restartAnimation(); // which may finish the next one at once
    if (m_animationManager->isScheduled())
        playStartAnimation();
}

void MakerUI::stopProduction()
{
    // Tells startProduct() to take a new time, and finishProduct() that there is nothing to
    // finish.
    m_areaData->setStartTime(0);
    if (m_animationManager)
        m_animationManager->stopAnimation();
    playIdleAnimation();
}

// Materials waiting in one input count as use, even if another is empty and nothing runs.
bool MakerUI::isUsing()
{
    const auto isFilled = [](const auto& input) { return input->getCurrentMaterialNum() > 0; };
    return (m_animationManager && m_animationManager->isScheduled()) ||
           (m_output && m_output->getCurrentProductNum() > 0) ||
           std::any_of(m_inputs.begin(), m_inputs.end(), isFilled);
}

bool MakerUI::isCanCollect()
{
    return m_output && m_output->getCurrentProductNum() > 0;
}

int MakerUI::remainingProcessingTime()
{
    // The start time belongs to the hunger then, so the base class does the reckoning.
    if (getIsWildHungerEnabled())
        return AreaBase::remainingProcessingTime();
    return m_animationManager ? m_animationManager->remainingProcessingTime() : 0;
}

int MakerUI::remainingProcessingTimeInPercentage()
{
    if (getIsWildHungerEnabled())
        return AreaBase::remainingProcessingTimeInPercentage();
    // An idle machine answers 100 and not 0, as if its last product were complete.
    return m_animationManager && m_animationManager->isScheduled()
               ? m_animationManager->remainingProcessingTimeInPercentage()
               : complete;
}

int MakerUI::remainingLimitedProcessingTimeInPercentage()
{
    return AreaBase::remainingLimitedProcessingTimeInPercentage();
}

// How many products the loaded materials suffice for. The scarcest input decides: 3, 1 and 2 give
// 1. Without inputs the answer stays at 3.
int MakerUI::getAvailableInputNum() const
{
    int count = capacity;
    for (const auto& input : m_inputs)
        count = std::min(count, input->getCurrentMaterialNum());
    return count;
}

int MakerUI::getAllRemainingProcessingTime()
{
    // In these cases the machine's own materials don't tell when it will be done.
    if (m_areaData->isUnderConstruction() || m_isAutomationEnabled || isInBatch(this))
        return 0;
    constexpr int flightHome = 5;
    const int one = m_areaData->getCollectInTime();
    // What is left of the product in work: 60 seconds long, begun at 1000, at 1020 it has 40 to
    // go.
    const int first = one + static_cast<int>(m_areaData->getStartTime()) - now();
    // With bees only the present load counts, plus the flight home.
    if (m_bees)
        return m_bees->carryingHoney() ? first + flightHome : 0;
    // Without a tray there is no room, and the answer below is 0.
    const int room = m_output ? capacity - m_output->getCurrentProductNum() : 0;
    const int count = std::min(getAvailableInputNum(), room);
    // The first product needs only its remainder, the others their full time. With 40 seconds
    // left, 60 for each and three possible, that is 40 + 2 * 60 = 160.
    return count < 1 ? 0 : first + (count - 1) * one;
}

// The chosen material's index is also the product's index. If several inputs offer a choice, the
// last one decides; if none does, it is the first product.
std::string MakerUI::getCurrentOutputId() const
{
    int option = 0;
    for (const auto& input : m_inputs)
        if (hasChoice(input))
            option = input->getCurrentInputMaterialIndex();
    return idAt(m_areaData->get_all_products(), option);
}

// Only inputs with a choice are listed, whereas getCurrentInputMaterialIds() takes every input
// whose selection isn't empty.
std::vector<std::string> MakerUI::getInputIds() const
{
    std::vector<std::string> ids;
    for (const auto& input : m_inputs)
        if (hasChoice(input))
            ids.push_back(input->getSelectedMaterial());
    return ids;
}

std::vector<std::string> MakerUI::getCurrentInputMaterialIds() const
{
    std::vector<std::string> ids;
    for (const auto& input : m_inputs)
        if (const std::string id = input->getSelectedMaterial(); !id.empty())
            ids.push_back(id);
    return ids;
}

// Takes the front of the first input that offers a choice and holds something. If there is no such
// input, the answer is "1".
std::string MakerUI::getOutPutProductId() const
{
    for (const auto& input : m_inputs)
        if (hasChoice(input) && !input->getInputMaterialArray().empty())
            return input->getInputMaterialArray().front();
    return "1";
}

// The emptiest input is fed first, and the earlier one on a tie: counts of 2, 0 and 0 give the
// second. Null when there are no inputs or when even the emptiest is full.
MachineInput* MakerUI::checkAndGetMachineInput()
{
    const auto emptiest = std::min_element(m_inputs.begin(), m_inputs.end(),
                                           [](const auto& one, const auto& other)
                                           { return one->getInputCount() < other->getInputCount(); });
    return emptiest != m_inputs.end() && (*emptiest)->getInputCount() < capacity ? emptiest->get() : nullptr;
}

// Animals

void MakerUI::updateAnimals()
{
    // Read again before the timeline is trimmed below, which depends on it.
    m_productTime = m_areaData->getCollectInTime();
    // Animals are the parts from 1 up, so three of them show parts 1 to 3. Sprites are only ever
    // shown here, not hidden.
    if (m_areaData->getMaxAnimals() > 0)
        for (int animal = 1; animal <= m_areaData->getAnimals(); ++animal)
            if (Sprite* const sprite = getSprite(animal))
                sprite->setVisible(true);
    if (m_animationManager)
        m_animationManager->trimAnimation(m_productTime * slotsPerSecond);
}

bool MakerUI::addAnimal()
{
    // A full home changes nothing and returns false. The message is left out when there is no HUD
    // to carry it.
    if (m_areaData->getAnimals() >= m_areaData->getMaxAnimals())
    {
        engine::Node* const hud = GameScene::getSceneByType(getOwnerScene())->getHUDLayer();
        const char* const text = getApp()->getLocalizationManager()->getStringWithString("popup_this_coop_full",
                                                                                         m_areaData->getName().c_str());
        if (TipUiUtils* const tip = hud ? TipUiUtils::getTip(text) : nullptr)
            hud->addChild(tip);
        return false;
    }
    m_areaData->setAnimals(m_areaData->getAnimals() + 1);
    updateAnimals();
    // While a gift is being used, the new animal isn't saved from here.
    if (!CGiftService::instance()->isUsingGiftToGrand())
        save(this, "objects", "add_animal");
    return true;
}

bool MakerUI::canAnimalBeAdded(int animalId)
{
    // The record names the one animal that may live here, and a batch keeps even that one out.
    return !isInBatch(this) && animalId == m_areaData->getIntValue("animal");
}

// Life

void MakerUI::onEnter()
{
    ContructableAreaBase::onEnter();
    // Whoever moves an animal takes it off the stage for a moment.
    SoundEffectManager* const sounds = SoundEffectManager::sharedInstance();
    // The test keeps an animal that comes back from being registered twice.
    if (m_isAnimal && !sounds->containsSoundObject(this))
        sounds->addSoundObject(this);
}

void MakerUI::onExit()
{
    ContructableAreaBase::onExit();
    SoundEffectManager::sharedInstance()->removeSoundObject(this);
}

void MakerUI::setHide(bool hide)
{
    AreaBase::setHide(hide);
    if (!m_bees)
        return;
    // Bees stop as soon as their hive is hidden, but resume only if it belongs to the scene on
    // screen.
    if (hide)
        m_bees->scheduleCancelStop();
    else if (getOwnerScene() == currentScene())
        m_bees->resumeWork();
}

void MakerUI::playSpecificAudio()
{
    SoundEffectManager::sharedInstance()->playSpecificSound(this);
}

// Construction

int MakerUI::canUseMaterial(int itemId)
{
    // 0 means that nothing is accepted, whatever the site still needs.
    return isInLockedTile() || isInBatch(this) ? 0 : AreaBase::canUseMaterial(itemId);
}

void MakerUI::useMaterial(int itemId, int count)
{
    // The material goes into the record first, because checkIfComplete() has to see it. As long as
    // something is lacking, nothing else happens.
    addMaterial(*m_areaData, itemId, count);
    if (!checkIfComplete())
        return;
    UIFactory::assembleAreaBase(this);
    setUnderConstruction(false);
    performCustomActions(1);
    saveFinishedLevel(m_areaData);
}

// Taps

bool MakerUI::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Read and cleared in one step, before any return, so the mark holds for this touch only.
    const bool isSlotsTouch = std::exchange(m_isSlotTouched, false);
    if (!AreaBase::ccTouchBegan(touch, event) || isSlotsTouch)
        return false;
    // A drag before this touch would otherwise keep it from counting as a tap.
    touchMoved = false;
    // While the automation panel is open, a touch works the machine's switch at once, and
    // ccTouchEnded() leaves it alone. In a batch the switch isn't flipped.
    if (!AutomationManager::instance()->isAutomationPanelVisible())
        mapOf(this)->setAreaBaseHandledTouch(true);
    else if (AutomationSwitch::isShown(this))
    {
        automationButtonClicked(this);
        if (!isInBatch(this))
            AutomationSwitch::flip(this);
    }
    return true;
}

void MakerUI::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void MakerUI::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "Maker ui touch cancelled");
}

void MakerUI::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // A tap is a touch that hasn't moved and ends on this machine.
    if (!touchMoved && isAreaBaseTouched(touch) && !AutomationManager::instance()->isAutomationPanelVisible())
    {
        // Sites come before the question of whose farm it is, so a neighbour's site is handled as
        // a site too.
        if (m_areaData->isUnderConstruction())
            onSiteTapped();
        else if (!GlobalData::instance()->isMyFarm())
            showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
        else
            onTapped();
    }
    AreaBase::ccTouchEnded(touch, event);
}

void MakerUI::onSiteTapped()
{
    GameMap* const map = mapOf(this);
    map->onMapObjSelected(this);
    // Kept from before the signal. The test below uses this value, so a tap in seed mode both ends
    // that mode and opens the panel.
    const int state = map->getState();
    if (state == GameMapState_seed)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    if (state != GameMapState_normal && state != GameMapState_seed)
        return;
    showMaterialPanel(this);
}

void MakerUI::onTapped()
{
    GameMap* const map = mapOf(this);
    map->onMapObjSelected(this);
    // Has to come before the test for the normal state, which would turn this one away.
    if (map->getState() == GameMapState_batchProducing)
        return onTapInBatchProducingEditMode();
    if (map->getState() != GameMapState_normal)
        return;
    // The first case that fits wins: hunger, automation, a running guide, a batch. Only a machine
    // in none of them gets an ordinary tap.
    if (getIsWildHungerEnabled())
    {
        if (remainingProcessingTimeInPercentage() >= complete)
            onCheckCollectTime();
        else
            showStatusUI(false);
    }
    else if (m_isAutomationEnabled)
        showTextAnimation(Zentik::localized("AUTOMATION_ON_MESSAGE"), true, false);
    else if (CGuideService::instance()->getGuideLayer())
        return;
    else if (isInBatch(this))
        CBatchProducingLayer::onBatchProducibleTapped(this);
    else
        doComplexMakerTapActions();
}

/// Collects a product, or else feeds the machine, or else tells how it is getting on.
void MakerUI::doComplexMakerTapActions()
{
    // The destructor leaves -1 in m_id.
    if (m_id == -1 || !m_areaData)
        return;
    if (m_isAnimal && SoundEffectManager::sharedInstance()->containsSoundObject(this))
        playSpecificAudio();
    // Read before the tap changes anything, so it describes the machine as the player saw it.
    const bool isIdle = remainingProcessingTimeInPercentage() >= complete;
    if (m_output && m_output->getProductCount() > 0)
        m_output->addToTaskQueue();
    else if (MachineInput* const input = checkAndGetMachineInput())
    {
        const std::string material = input->getSelectedMaterial();
        // If the selected material can't be used, an idle machine names it, while a working one
        // shows its progress instead.
        if (m_areaData->canConsumeProduct(material.c_str()))
            input->consumeProduct();
        else if (isIdle)
            input->showFalseInputMessage(std::atoi(material.c_str()));
        else
            showStatusUI(false);
    }
    else if (isIdle)
        return tellWhatItNeeds();
    else
        return showStatusUI(false);
    // Reached after collecting and after trying to feed; the two returns above skip the sound.
    if (m_isAnimal)
        getApp()->getAudioService()->playEffect("machine.mp3");
}

// Called when there is nothing to collect, no input has room and nothing runs. Only the three
// kinds below have something to say.
void MakerUI::tellWhatItNeeds()
{
    const std::string kind = m_areaData->getKind();
    const engine::Array* const flowers = m_areaData->getCanCollectFlowers();
    if (kind == "hive")
    {
        // A hive names just the first of its flowers, and says nothing if that one is unknown.
        const std::string first = idAt(flowers, 0);
        if (const StoreData* const flower = GlobalData::instance()->getStoreData(std::atoi(first.c_str())))
            showTextAnimation(
                getApp()->getLocalizationManager()->getStringWithString("map_beehive_tip", flower->getName().c_str()),
                false, false);
    }
    else if (kind == "butterfly")
    {
        // Here all the flowers are passed on. Without a list the script gets an empty one.
        engine::LuaValue::List ids;
        for (int i = 0; flowers && i < flowers->count(); ++i)
            ids.emplace_back(std::atoi(idAt(flowers, i).c_str()));
        CLuaHelper::executeGlobalFunction("mapSearch/launShowItems.lua", "showListItems", {engine::LuaValue(ids)});
    }
    else if (kind == "business")
        CLuaHelper::executeGlobalFunction("resort_order/controller.lua", "onTapBusinessBuilding", {getObjectId()});
}
