/*
 * Stands between a machine's model and its view and turns integer event codes into calls on
 * either. Events come in through updateObserver, which drops surplus taps and passes the rest to
 * the model, view or object handler by the origin bit in the code. Model events refresh the view
 * or show floating texts, while taps are checked against the map state, batches, automation and
 * guides before they collect, feed or open the selector. There is no view until initView has
 * succeeded, so code that needs one tests for it. The rest keeps mastery points and answers
 * questions about the map.
 */
#include "Game/Objects/NewMachines/NewMachineController.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineOldProductSelectorController.h"
#include "Game/Objects/NewMachines/NewMachineProductSelector.h"
#include "Game/Objects/NewMachines/NewMachineView.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
// Despite the name of getRemainingPercentage, 100 stands for finished work. A value below it means
// that the machine is busy.
constexpr float complete = 100;
// Place type of a machine standing on the map. Most floating texts and the flight to the barn are
// limited to it.
constexpr int onTheMap = 0;

// Without a map on screen the state counts as normal, so taps are not refused. It also means that
// any other state implies a map.
int getMapState()
{
    const GameMap* const map = mapOnScreen();
    return map ? map->getState() : GameMapState_normal;
}

void backToNormal()
{
    // Sent as an event. A state that a caller has already read into a local variable keeps its old
    // value.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

CBatchProducingState* getBatch(const NewMachine* machine)
{
    // The batch is looked up by the area of the machine. A null result means that no batch is set
    // for it.
    return controllers()->getBatchProducingController()->getContext()->getStateByArea(machine->m_areaData);
}

std::string fill(const char* key, int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An unknown item gives an empty name in the text instead of a null access.
    return getApp()->getLocalizationManager()->getStringWithString(key, item ? item->getName().c_str() : "");
}

bool isBetween(int code, int first, int last)
{
    // Both ends count. The callers rely on the codes of the three inputs being consecutive, so
    // Input0Fed to Input0Fed + 2 stand for inputs 0 to 2.
    return code >= first && code <= last;
}
}

NewMachineController::NewMachineController(INewMachineModel* model, NewMachine* owner) : m_model(model), m_owner(owner)
{
    // The model must not be null. Events can arrive from here on, before there is a view.
    model->registerObserver(this);
}

NewMachineController::~NewMachineController() = default;

// What happens

void NewMachineController::raiseEvent(int code, bool forced)
{
    // Takes the same path as an observed event, tap limit included. The sender may be null because
    // updateObserver does not look at it.
    updateObserver(nullptr, code, forced);
}

void NewMachineController::updateObserver(INewMachineSubject*, int code, bool forced)
{
    // Runs before the drag test, so a tap that is then dropped as the end of a drag has still used
    // up the budget. A forced tap has to pass here too.
    if (filterOperateEvent(code))
        return;
    if (code & NewMachineEvent::FromModel)
        modelEventHandler(code);
    else if (code & NewMachineEvent::FromView)
    {
        // A tap that ended a drag is none. What the view has finished showing always counts.
        const bool isTap = isBetween(code, NewMachineEvent::OptionTapped, NewMachineEvent::OutputTapped);
        if (!isTap || !m_owner->touchMoved || forced)
            viewEventHandler(code);
    }
    else if (code & NewMachineEvent::FromObject)
        outerEventHandler(code);
}

/// One tap in each frame.
bool NewMachineController::filterOperateEvent(int code)
{
    // The range starts at Input0Tapped, which leaves out the option button. Opening the selector
    // does not draw on the budget.
    if (!isBetween(code, NewMachineEvent::Input0Tapped, NewMachineEvent::OutputTapped) &&
        code != NewMachineEvent::Tapped)
        return false;
    if (m_tapBudget < 1)
        return true;
    --m_tapBudget;
    // Asked for with each tap that is spent. This function only lowers the budget, so unless it is
    // raised again elsewhere, later taps would all be swallowed.
    m_owner->schedulerUpdateInput();
    return false;
}

void NewMachineController::outerEventHandler(int code)
{
    if (code == NewMachineEvent::Tapped && m_view)
        onOuterClicked();
}

void NewMachineController::showTextAnimation(const char* text, bool forced)
{
    // A forced text is shown even while onTrayTapped has set the quiet flag.
    if (forced || !m_isQuiet)
        m_owner->showTextAnimation(text, forced, false);
}

/// What an input gets when it is tapped.
int NewMachineController::getMaterialFor(int input) const
{
    // Only input 0 depends on the chosen option. Another input takes the first material of its
    // list, and 0 stands for no material.
    if (input == 0)
        return getRawMaterialID(getOptionIndex());
    const std::vector<int>& materials = getAllRawMaterials(input);
    return materials.empty() ? 0 : materials.front();
}

// What the model tells

void NewMachineController::modelEventHandler(int code)
{
    // Without a view each model event ends here, those that draw nothing included, such as the
    // change of automation or the mastery for a collected product.
    if (!m_view)
        return;
    const bool isOnMap = m_owner->m_areaData->getPlaceType() == onTheMap;
    // The distance from the first code is the input: Input0LacksMaterial + 1 gives input 1.
    if (isBetween(code, NewMachineEvent::Input0LacksMaterial, NewMachineEvent::Input0LacksMaterial + 2))
        return onMaterialMissing(getMaterialFor(code - NewMachineEvent::Input0LacksMaterial));
    if (isBetween(code, NewMachineEvent::Input0Full, NewMachineEvent::Input0Full + 2))
    {
        const int material = getMaterialFor(code - NewMachineEvent::Input0Full);
        // With automation on the machine is fed without the player, so a full input is no news to
        // them.
        if (!getIsAutomationEnabled() && material > 0 && isOnMap)
            showTextAnimation(fill("INPUT_BOX_FULL_MESSAGE", material).c_str(), false);
        return;
    }
    if (isBetween(code, NewMachineEvent::Input0Fed, NewMachineEvent::Input0Fed + 2))
    {
        const int input = code - NewMachineEvent::Input0Fed;
        // Feeding redraws input 0 only on the map, but the other inputs anywhere. Consumption
        // below redraws every input regardless of the place.
        if (input > 0 || isOnMap)
            m_view->updateInput(input, getCurrRawMaterials(input), true);
        return;
    }
    if (isBetween(code, NewMachineEvent::Input0Consumed, NewMachineEvent::Input0Consumed + 2))
    {
        const int input = code - NewMachineEvent::Input0Consumed;
        return m_view->updateInput(input, getCurrRawMaterials(input), false);
    }

    switch (code)
    {
    case NewMachineEvent::Rotated:
        return m_view->rotate();
    case NewMachineEvent::AllMaterialsDelivered:
        m_view->finishBuilding();
        return;
    case NewMachineEvent::AutomationToggled:
        // The event does not say which way the switch went, so the new setting is read back.
        if (getIsAutomationEnabled())
            AutomationManager::instance()->addMakerForAutomation(m_owner);
        else
            AutomationManager::instance()->removeMakerFromAutomation(m_owner);
        return;
    case NewMachineEvent::OptionChanged:
        return m_view->updateOption(getShownProduct());
    case NewMachineEvent::OutputChanged:
        return m_view->updateOutput(getCurrProducts());
    case NewMachineEvent::WorkStarted:
        // The seconds are cut to whole ones, so 12.9 is passed on as 12.
        return m_view->startWorking(getWorkingMaterialID(), static_cast<int>(getRemainingSeconds()));
    case NewMachineEvent::WorkFinishedAtOnce:
        return m_view->quickFinishWorking();
    case NewMachineEvent::Fed:
        if (isOnMap)
            showExperience();
        return;
    case NewMachineEvent::AutomationPaid:
        // Forced, because a tap on the tray of a busy machine mutes ordinary texts while it feeds.
        if (isOnMap)
            showTextAnimation("-1 OP", true);
        return;
    case NewMachineEvent::ProductCollected:
        return onProductCollected(isOnMap);
    case NewMachineEvent::OutputTaken:
        return m_view->playGotOutputEffectIfNeed();
    case NewMachineEvent::WorkTimeChanged:
        return m_view->onWorkSpeedUp(static_cast<int>(getRemainingSeconds()));
    case NewMachineEvent::AnimalsChanged:
        return m_view->updateAnimals(getCurAnimalsCount());
    case NewMachineEvent::LabBarnFull:
        // Goes straight to the owner and so gets past the quiet flag, although it is not forced.
        return m_owner->showTextAnimation(Zentik::localized("rare_barn_over_limit"), false, false);
    case NewMachineEvent::AdditionTokenUsed:
        m_view->useAdditionToken();
        return;
    default:
        return;
    }
}

int NewMachineController::getShownProduct() const
{
    // The option index counts all products, while the list read here holds only the active ones.
    // The index must be converted first, or products after an inactive one would be mixed up.
    return numberAt(convertAllToActive(getOptionIndex()), getActiveProducts());
}

void NewMachineController::onMaterialMissing(int materialId)
{
    // Silences both the text and the arrow.
    if (getIsAutomationEnabled())
        return;
    if (materialId > 0 && m_owner->m_areaData->getPlaceType() == onTheMap)
        showTextAnimation(fill("tip_none_product", materialId).c_str(), false);
    // The arrow depends on neither the material id nor the place type nor the quiet flag, only on
    // a map being on screen.
    if (GameMap* const map = mapOnScreen())
        map->showMaterialNotEnoughTipArrow(m_owner, materialId);
}

void NewMachineController::showExperience()
{
    const StoreData* const product = GlobalData::instance()->getStoreData(getProductID(getOptionIndex()));
    // A product worth 5 gives "+5 XP". An unknown product, or one worth nothing, shows no text.
    if (const int experience = product ? product->getExpForAnimAndMachine() : 0; experience > 0)
        showTextAnimation(("+" + std::to_string(experience) + " XP").c_str(), true);
}

void NewMachineController::onProductCollected(bool isOnMap)
{
    const int productId = getLastProductID();
    if (productId > 0 && isOnMap)
    {
        m_owner->flyToAllBarn(productId, 1, false, 0);
        // A reference to the owner's own map, so the entries written below stay there until they
        // are collected.
        std::map<int, int>& waiting = m_owner->getSkillProducts();
        for (const auto& [itemId, count] : m_model->getSkillProducts())
            waiting[itemId] = count;
        // Cleared once the counts are handed over, or the next collection would hand them over
        // again.
        m_model->clearSkillProducts();
        // Tests the owner's map and not the model's, so products left from an earlier collection
        // are scheduled too.
        if (!waiting.empty())
            m_owner->scheduleCollectSkillProducts();
    }
    // Unlike the flight to the barn, the drop does not depend on the place. The mastery point
    // below does not even depend on a valid product id.
    if (productId > 0)
        m_owner->randomDrop(getID(), productId);
    addMachineMastery(1);
}

// Taps on the parts of the view

void NewMachineController::viewEventHandler(int code)
{
    if (!m_view)
        return;
    if (isBetween(code, NewMachineEvent::OptionTapped, NewMachineEvent::OutputTapped))
        return onPartTapped(code);
    switch (code)
    {
    case NewMachineEvent::ViewEntered:
        // Work is started first, so that followClock already finds it when it sets the remaining
        // time.
        if (getIsReadyForWork())
            startWorking();
        return followClock();
    case NewMachineEvent::ViewBuilt:
        return postFinishBuilding();
    case NewMachineEvent::WorkEndShown:
        finishWorking();
        return;
    case NewMachineEvent::Lifted:
        return m_view->moveUp();
    case NewMachineEvent::SetDown:
        return m_view->moveDown();
    case NewMachineEvent::Refresh:
        m_view->refreshView();
        return m_owner->checkAndAddAnimations();
    default:
        return;
    }
}

/// Whether the tap is one for the machine, and not for what goes on around it.
bool NewMachineController::acceptsTap(bool isOutput)
{
    // Read before the machine is selected, so that the decision rests on the state at the moment
    // of the tap.
    const int state = getMapState();
    // A machine with a batch hands the tap to the batch layer. A guide on screen, moving and
    // storing take precedence over that.
    if (!CGuideService::instance()->getGuideLayer() && getBatch(m_owner) && state != GameMapState_move &&
        state != GameMapState_storage)
    {
        CBatchProducingLayer::onBatchProducibleTapped(m_owner);
        return false;
    }
    // Comes before the state is judged, so the map learns of the selection even in states where
    // the part itself does not react.
    onMapObjSelected();
    if (state != GameMapState_normal && state != GameMapState_seed)
    {
        // The map needs no null test here, since getMapState returns the moving state only when
        // there is one.
        if (state == GameMapState_move && mapOnScreen()->getMovingObj() == m_owner)
            setEnableInputOutput(false);
        return false;
    }
    // A tap on the option or an input ends seeding at once. For the tray this is left to
    // onTrayTapped, which ends it only if something was collected.
    if (state == GameMapState_seed && !isOutput)
        backToNormal();
    return true;
}

void NewMachineController::onPartTapped(int code)
{
    // Taken before acceptsTap, which can select the machine and end seeding. The tray needs the
    // state as it was.
    const int state = getMapState();
    const bool isOutput = code == NewMachineEvent::OutputTapped;
    if (!acceptsTap(isOutput))
        return;
    // Tested before automation and wild hunger, so the selector can be opened during either of
    // them.
    if (code == NewMachineEvent::OptionTapped)
        return showSelectorPopup();
    if (getIsAutomationEnabled())
        return showTextAnimation(Zentik::localized("AUTOMATION_ON_MESSAGE"), false);
    if (m_owner->getIsWildHungerEnabled())
        return onTapedWildHunger();
    if (isOutput)
        return onTrayTapped(state);
    // Option and tray are dealt with above, so only inputs remain. Input0Tapped + 2 gives input 2.
    const int input = code - NewMachineEvent::Input0Tapped;
    addRawMaterial(input, getMaterialFor(input));
}

/// Collects a product, or else feeds the machine, or else tells how it is getting on.
void NewMachineController::onTrayTapped(int mapState)
{
    // Collecting comes first, so a tap that takes a product never feeds the machine as well.
    const bool isCollected = collectProduct();
    if (mapState != GameMapState_normal)
    {
        if (isCollected)
            backToNormal();
        return;
    }
    if (isCollected)
        return;
    // Read before feeding, since feeding can start work and so change the answer.
    const bool isBusy = getRemainingPercentage() < complete;
    // On a busy machine a failed feeding is answered by the status display, so its own texts are
    // muted. An idle machine shows them, as nothing else would explain the failure.
    m_isQuiet = isBusy;
    if (!intelligentAddRawMaterial() && isBusy)
        m_owner->showStatusUI(false);
    // Must be reset on the way out, or later unforced texts would stay muted.
    m_isQuiet = false;
}

void NewMachineController::onTapedWildHunger()
{
    // Asks the owner for the progress and not the model, which the tray uses.
    if (m_owner->remainingProcessingTimeInPercentage() < complete)
        m_owner->showStatusUI(false);
    else
        m_owner->onCheckCollectTime(0);
}

void NewMachineController::onMapObjSelected()
{
    GameMap* const map = mapOnScreen();
    // An attached machine is not reported as selected, except while an animal is being added.
    if (map && (!m_owner->isObjectAttached() || map->getState() == GameMapState_addAnimal))
        map->onMapObjSelected(m_owner);
}

// Taps on the machine

void NewMachineController::onOuterClicked()
{
    const int state = getMapState();
    // A site is handled before the checks for neighbor, batch and automation, none of which then
    // apply.
    if (getIsUnderConstruction())
        return onSiteTapped(state);
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false);
    onMapObjSelected();
    // Has to come before the test for the normal state, which would otherwise drop every tap of
    // this mode.
    if (state == GameMapState_batchProducing)
        return onTappedForBatch();
    if (state != GameMapState_normal)
        return;
    if (getIsAutomationEnabled())
        return showTextAnimation(Zentik::localized("AUTOMATION_ON_MESSAGE"), false);
    // During a guide a tap on the body does nothing more. Taps on the parts go through acceptsTap
    // and still work.
    if (CGuideService::instance()->getGuideLayer())
        return;
    if (getBatch(m_owner))
        return CBatchProducingLayer::onBatchProducibleTapped(m_owner);
    if (m_owner->getIsWildHungerEnabled())
        return onTapedWildHunger();
    onTrayTapped(state);
}

void NewMachineController::onSiteTapped(int mapState)
{
    onMapObjSelected();
    if (mapState != GameMapState_normal && mapState != GameMapState_seed)
        return;
    // Seeding ends before the panel opens, so that the map does not stay in that mode behind it.
    if (mapState == GameMapState_seed)
        backToNormal();
    showMaterialPanel(m_owner);
}

/// The player gives out large orders. What the machine still holds is in the way.
void NewMachineController::onTappedForBatch()
{
    if (!m_owner->isUsing() || getIsAutomationEnabled())
        return m_owner->onTapInBatchProducingEditMode();
    // The tap is used up by collecting. Giving the machine an order takes another one.
    if (collectProduct())
        return;
    // A busy machine shows its status. One that is idle but ready to start is left alone, and only
    // one with neither goes on to the order.
    if (getRemainingPercentage() < complete)
        m_owner->showStatusUI(false);
    else if (!getIsReadyForWork())
        m_owner->onTapInBatchProducingEditMode();
}

void NewMachineController::showSelectorPopup()
{
    StoreData* const item = GlobalData::instance()->getStoreData(m_owner->getId());
    if (!item)
        return;
    // The panels take their controllers over.
    if (item->isMachineMasteryAvailable())
        MachineGoods::showSelector(NewMachineProductSelector::create(new NewMachineProductSelectorController(this)));
    else
        MachineGoods::showSelector(MachineProductSelector::create(new NewMachineOldProductSelectorController(this)));
}

// Mastery

void NewMachineController::addMachineMastery(int count)
{
    StoreData* const item = GlobalData::instance()->getStoreData(getID());
    // A machine without mastery gains no points and sends no event either.
    if (!item || !item->isMachineMasteryAvailable())
        return;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // The old value is kept, because the levels just reached can only be found by comparing old
    // and new.
    const int before = player->getMachineMastery(getID());
    const int points = before + m_model->getCustActMasteryFactor(false) * count;
    player->setMachineMastery(getID(), points);
    const std::vector<int>& levels = getMasteryOfLevels();
    // A level counts when its threshold lies above the old points and not above the new ones. With
    // thresholds 0, 10 and 20, going from 9 to 11 reaches only level 1, and going from 11 to 13
    // reaches none. One large step can reach several.
    for (size_t level = 0; level < levels.size(); ++level)
        if (levels[level] > before && levels[level] <= points)
            addNewlyUnlockedProducts(static_cast<int>(level));
    // Sent for each addition, whether or not a level was reached.
    getApp()->getEventCenter()->sigGameEvent(QMEvent("collect_product", "machine_3star_num", getID()));
}

/// The selector marks them as new.
void NewMachineController::addNewlyUnlockedProducts(int level)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    const std::vector<std::vector<int>>& products = getProductsOfLevels();
    // There can be more levels than product lists. Such a level unlocks nothing.
    if (static_cast<size_t>(level) >= products.size())
        return;
    // The key joins machine and product, so machine 12 and product 34 give
    // "mastery_newly_unlocked_12_34". Code that reads or clears the mark must build the same text.
    for (const int productId : products[static_cast<size_t>(level)])
        defaults->setBool(
            ("mastery_newly_unlocked_" + std::to_string(getID()) + "_" + std::to_string(productId)).c_str(), true);
    // One flush after the loop covers all the marks.
    defaults->flush();
}

std::vector<float> NewMachineController::getMasteryPercentOfAllLevels() const
{
    const std::vector<int>& levels = getMasteryOfLevels();
    const auto points = static_cast<float>(GlobalData::instance()->getPlayerData()->getMachineMastery(getID()));
    std::vector<float> stars;
    // Each star lies between two neighboring thresholds, so three thresholds give two stars.
    // Writing star + 1 on the left avoids the unsigned underflow that size() - 1 would have with
    // an empty list.
    for (size_t star = 0; star + 1 < levels.size(); ++star)
    {
        const auto from = static_cast<float>(levels[star]);
        const auto to = static_cast<float>(levels[star + 1]);
        // With thresholds 0, 10 and 30 and 15 points, the first star is 1 and the second (15 - 10)
        // / (30 - 10) = 0.25. Two equal thresholds never reach the division, as one of the first
        // two tests catches them.
        stars.push_back(points >= to ? 1 : points <= from ? 0 : (points - from) / (to - from));
    }
    return stars;
}

// What the model needs to know of the map

bool NewMachineController::isMoving() const
{
    GameMap* const map = mapOnScreen();
    return map && map->getMovingObj() == m_owner;
}

bool NewMachineController::performAutomation()
{
    // Automation rests while no map is on screen. The model cannot see the map, so it is told
    // whether the machine is being moved.
    return mapOnScreen() && m_model->performAutomation(isMoving());
}

// Batches

void NewMachineController::updateBatchProducingState(int state)
{
    constexpr int full = 3;
    // The model is told of every state, with or without a view. Only the start of a run is drawn
    // here.
    m_model->updateBatchProducingState(state);
    if (state != BatchRuns || !m_view)
        return;
    // Each input is drawn full, so material 7 is passed as 7, 7, 7. This changes the picture only
    // and gives the model no materials. Inputs without a material are skipped.
    for (int input = 0; input < getInputNum(); ++input)
        if (const int material = getMaterialFor(input); material > 0)
            m_view->updateInput(input, std::vector<int>(full, material), false);
}

// The view

bool NewMachineController::initView()
{
    // A repeated call keeps the view there is and reports success.
    if (m_view)
        return true;
    auto* const view = new NewMachineView(this);
    // The view's own initView runs before m_view is assigned, so an event raised from inside it
    // still finds no view here.
    m_view = engine::autoreleased(view, view->initView());
    return m_view;
}

INewMachineView* NewMachineController::getView() const
{
    return m_view;
}

bool NewMachineController::setMachineTheme(const char* theme)
{
    if (!m_view || !m_view->setMachineTheme(theme))
        return false;
    // The new look knows nothing of work in progress, so it is started again with the time that is
    // left and not the full duration.
    if (getWorkingMaterialID() > 0)
        m_view->startWorking(getWorkingMaterialID(), static_cast<int>(getRemainingSeconds()));
    return true;
}

/// The view's timers have stood still while it was off the stage.
void NewMachineController::followClock()
{
    // The call for a changed work time also serves to set the view to the real remaining time.
    // Without a material in work there is nothing to set.
    if (m_view && getWorkingMaterialID() > 0)
        m_view->onWorkSpeedUp(static_cast<int>(getRemainingSeconds()));
}

void NewMachineController::playSaodongAnimation()
{
    if (m_view)
        m_view->playSaodongAnimation();
}

void NewMachineController::setCCBAnimFakeMode(bool fake)
{
    if (m_view)
        m_view->setCCBAnimFakeMode(fake);
}

// Without a view the setting is not remembered, so it has to be made again once initView has
// succeeded. The same holds for the fake mode above.
void NewMachineController::setEnableInputOutput(bool enabled)
{
    if (m_view)
        m_view->setEnableInputOutput(enabled);
}
