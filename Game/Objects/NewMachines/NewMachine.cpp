/*
 * A production machine on the farm map, acting as the link between the map's object system and the
 * machine's own model and controller. Questions about stock, recipes and remaining time go
 * straight to the model, while taps, lifting and setting down become events for the controller,
 * which also owns the view. Touches arrive in ccTouchBegan, are tracked through a shared "moved"
 * mark and end in onClicked if nothing moved. Batch production and automation are checked along
 * the way, as both change what a touch does. The view can be null, so each direct use of it here
 * checks first.
 */
#include "Game/Objects/NewMachines/NewMachine.h"

#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/AutomationSwitch.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/INewMachineView.h"
#include "Game/Objects/NewMachines/NewMachineController.h"
#include "Game/Objects/NewMachines/NewMachineModel.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Library/Debugging/Logging.h"

using engine::Point;

namespace
{
constexpr int complete = 100;
// Child order of the body sprite. The view is added with the default order, so bubbles and texts
// hung on the body are drawn over the machine's picture.
constexpr int pictureLevel = 10;

/// The machine isn't a copy in a panel, and the player neither plows, nor edits the farm's layout, nor casts a skill.
bool canReact(AreaBase* object)
{
    // Without a map the state counts as normal, so only the interact flag and a running skill can
    // then hold the machine back.
    const GameMap* const map = mapOf(object);
    const int state = map ? map->getState() : GameMapState_normal;
    return object->isInteractEnabled() && state != GameMapState_mapEdit && state != GameMapState_plow &&
           !SkillManager::sharedInstance()->isRunningSkill();
}

CBatchProducingContext* batches()
{
    return controllers()->getBatchProducingController()->getContext();
}
}

// The model is built first because the controller keeps a raw pointer to it. The controller also
// gets this object while it is still under construction: the idle fields, the view and the body
// sprite don't exist yet at that moment. The first idle limit is a random value below 30 seconds,
// so machines made together don't all move at once.
NewMachine::NewMachine(AreaData* record)
    : ContructableAreaBase(record), m_model(std::make_unique<NewMachineModel>(record)),
      m_controller(std::make_unique<NewMachineController>(m_model.get(), this)),
      m_idleLimit(engine::Random::next() % firstIdleLimit), m_lastIdleCheck(QMUtils::getMilliCount())
{
    // Must come before getView(), whose result is added as a child and gives the body its size.
    m_controller->initView();
    engine::Node* const view = m_controller->getView();
    if (view)
        addChild(view);
    else
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Machine,
                                                     "NewMachine view == NULL, data ID = %d", getId());

    // Nothing to see: the machine's body for touches, bubbles and texts.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setContentSize(view ? view->getContentSize() : engine::Size());
    m_baseSprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite));
    // Comes after setScale because it takes the scale found on the sprite and only decides its
    // sign.
    placeBody();
    addChild(m_baseSprite, pictureLevel);
    initBobbing();
}

// Defined here and not in the header, where the model and controller are only forward declared:
// unique_ptr needs the complete types to delete them.
NewMachine::~NewMachine() = default;

// Sets the mirroring and offset from the record. Taking the absolute scale first makes the result
// depend on the record alone: a flipped machine at 0.8 becomes -0.8 and stays -0.8 on a second
// call, where a plain multiplication would turn it back.
void NewMachine::placeBody()
{
    const bool isFlipped = m_areaData->getFlipped() != 0;
    m_baseSprite->setScaleX(std::abs(m_baseSprite->getScaleX()) * (isFlipped ? -1.f : 1.f));
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
}

INewMachineModel* NewMachine::getModel() const
{
    return m_model.get();
}

NewMachineController* NewMachine::getController() const
{
    return m_controller.get();
}

INewMachineView* NewMachine::getView() const
{
    return m_controller->getView();
}

// What the production knows

std::vector<int> NewMachine::getCurrRawMaterials(int input) const
{
    return m_model->getCurrRawMaterials(input);
}

std::vector<int> NewMachine::getCurrProduct() const
{
    return m_model->getCurrProducts();
}

bool NewMachine::isCurrMaterialsOverOriginCapacity() const
{
    return m_model->isCurrMaterialsOverOriginCapacity();
}

bool NewMachine::isCurrProductsOverOriginCapacity() const
{
    return m_model->isCurrProductsOverOriginCapacity();
}

bool NewMachine::getIsReadyForWork() const
{
    return m_model->getIsReadyForWork();
}

int NewMachine::getWorkingProductID() const
{
    return m_model->getWorkingProductID();
}

void NewMachine::quickFinishWorking()
{
    m_controller->quickFinishWorking();
}

bool NewMachine::isUsing()
{
    return m_model->getIsUsing();
}

bool NewMachine::isCanCollect()
{
    return !m_model->getCurrProducts().empty();
}

int NewMachine::remainingProcessingTime()
{
    // The cast drops fractions, so the last part of a second reads as 0 although work still goes
    // on.
    return static_cast<int>(m_model->getRemainingSeconds());
}

int NewMachine::remainingProcessingTimeInPercentage()
{
    // The cast drops fractions: 99.6 becomes 99, which is below complete, so checkIdle still takes
    // the machine as busy.
    return static_cast<int>(m_model->getRemainingPercentage());
}

int NewMachine::getAllRemainingProcessingTime() const
{
    return m_model->getAllRemainingProcessingTime();
}

int NewMachine::getOptionIndex() const
{
    return m_model->getOptionIndex();
}

void NewMachine::setOptionIndex(int index)
{
    m_model->setOptionIndex(index);
}

int NewMachine::getOptionProductId() const
{
    return m_model->getProductID(m_model->getOptionIndex());
}

int NewMachine::getMaterialIdByOptionIdx(int input, int recipe) const
{
    return m_model->getMaterialOfRecipe(input, recipe);
}

// Keeps one entry per input, in input order, even where the recipe needs nothing. With two inputs,
// material 12 and no second material, the result is "12", "0", so positions can be matched to
// inputs.
std::vector<std::string> NewMachine::getCurrentInputMaterialIds() const
{
    std::vector<std::string> ids;
    for (int input = 0; input < m_model->getInputNum(); ++input)
        ids.push_back(std::to_string(getMaterialIdByOptionIdx(input, getOptionIndex())));
    return ids;
}

int NewMachine::getInputCurrMaterialCount(int input, int recipe) const
{
    return m_model->getInputCurrMaterialCount(input, recipe);
}

void NewMachine::consumeInputCurrMaterial(int input, int recipe, int count)
{
    m_model->consumeInputCurrMaterial(input, recipe, count);
}

int NewMachine::getCustActMasteryFactor(bool refresh)
{
    return m_model->getCustActMasteryFactor(refresh);
}

bool NewMachine::isProductLocked(int productId) const
{
    return m_model->isProductLocked(productId);
}

bool NewMachine::isAdditionProductButNotUsed(int productId) const
{
    return GearTokenDataManager::getInstance()->isAdditionProductButNotUsed(m_model->getID(), productId);
}

// Life

void NewMachine::onEnter()
{
    constexpr float interval = 0.5f;
    ContructableAreaBase::onEnter();
    schedule({this, &NewMachine::checkIdle}, interval);
    m_controller->setOperatePerFrame(1);
    getApp()->getEventCenter()->sigMapStateChanged.connect(this, &NewMachine::onMapStateChanged);
    // A lifted base takes it off the stage just when the map changes.
    const GameMap* const map = mapOf(this);
    if (map && isObjectAttached())
        onMapStateChanged(map->getState());
}

void NewMachine::onExit()
{
    // Counterpart of the connect in onEnter. Without it a machine off the stage would still get
    // map changes, and each return would connect it again.
    getApp()->getEventCenter()->sigMapStateChanged.disconnect(this);
    ContructableAreaBase::onExit();
}

void NewMachine::onMapStateChanged(int state)
{
    // Inputs and output are shut only in the move and register states; each other state opens them
    // again.
    setEnableInputOutput(state != GameMapState_move && state != GameMapState_register);
}

/// A machine that has nothing to do moves now and then.
void NewMachine::checkIdle(float)
{
    constexpr int shortest = 20'000;
    constexpr int spread = 60'000;
    if (remainingProcessingTimeInPercentage() < complete || isUsing())
        return;
    // Runs every half second from onEnter, so the limit is passed at the first check after it and
    // not to the millisecond.
    m_idleTime += QMUtils::getMilliSpan(m_lastIdleCheck);
    m_lastIdleCheck = QMUtils::getMilliCount();
    if (m_idleTime <= m_idleLimit)
        return;
    if (!isSelectedForMove)
        m_controller->playSaodongAnimation();
    // The next limit lies from 20 seconds to just under 80. A random value of 130,000 leaves
    // 10,000 after the modulo, which gives 30,000 ms. It is drawn again even when the move was
    // left out because the player is holding the machine.
    m_idleLimit = shortest + engine::Random::next() % spread;
    m_idleTime = 0;
}

void NewMachine::setHide(bool hide)
{
    AreaBase::setHide(hide);
    m_controller->setCCBAnimFakeMode(hide);
}

void NewMachine::pause()
{
    AreaBase::pause();
    if (INewMachineView* const view = getView())
        view->pause();
}

void NewMachine::resume()
{
    AreaBase::resume();
    if (INewMachineView* const view = getView())
        view->resume();
    m_controller->followClock();
}

void NewMachine::onMovedToWarehouse()
{
    // The model is saved before the base class handles the move and before the batch follows into
    // the warehouse. The way out runs the other way round: batch first, then base class.
    m_model->saveData();
    AreaBase::onMovedToWarehouse();
    controllers()->getBatchProducingController()->moveBatchProducingIntoWarehouse(this);
}

void NewMachine::onMovedOutFromWarehouse()
{
    controllers()->getBatchProducingController()->moveBatchProducingOutofWarehouse(this);
    AreaBase::onMovedOutFromWarehouse();
}

// Construction

int NewMachine::canUseMaterial(int itemId)
{
    // 0 tells the caller that nothing can be used here, whatever the controller would answer, as
    // long as the tile is locked.
    return isInLockedTile() ? 0 : m_controller->getCanUseMaterial(itemId);
}

void NewMachine::useMaterial(int itemId, int count)
{
    // Read before the controller spends the material, since that call can end the construction.
    // The level is saved only on the step from site to finished machine, so material used on a
    // finished machine, or on a site that still needs more, saves nothing here.
    const bool wasSite = m_areaData->isUnderConstruction();
    m_controller->useMaterial(itemId, count);
    if (wasSite && !m_areaData->isUnderConstruction())
        saveFinishedLevel(m_areaData);
}

void NewMachine::assembleIncompleteUI()
{
    AreaBase::assembleIncompleteUI();
    m_controller->finishBuilding();
}

void NewMachine::useAdditionToken()
{
    AreaBase::useAdditionToken();
    m_controller->useAdditionToken();
}

// Moving

void NewMachine::addMoveSelectionPopup(bool isNew, bool)
{
    // The second argument is ignored on purpose of the signature: the base class gets false
    // whatever the caller passed.
    AreaBase::addMoveSelectionPopup(isNew, false);
    m_controller->raiseEvent(NewMachineEvent::Lifted, true);
}

void NewMachine::setObjectHighlight(bool highlight)
{
    // Checked before the base call, so that isSelectedForMove is seen as it was on entry. Only a
    // machine that was selected for moving raises the event; losing an ordinary highlight doesn't.
    if (!highlight && isSelectedForMove && canReact(this))
        m_controller->raiseEvent(NewMachineEvent::SetDown, true);
    AreaBase::setObjectHighlight(highlight);
}

void NewMachine::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    AreaBase::rotateObject();
    m_controller->rotate();
}

// Taps

bool NewMachine::isBadgeTouched(engine::Touch* touch) const
{
    // The bubble hangs on the body sprite and may be absent, in which case nothing is hit.
    engine::Node* const badge = m_baseSprite->childByTag(MapObjectTag::bubble);
    return badge && containsTouchLocation(touch, badge);
}

bool NewMachine::isAreaBaseTouched(engine::Touch* touch)
{
    // The bubble can reach beyond the machine's own touch area, so a hit on it counts as a hit on
    // the machine.
    return AreaBase::isAreaBaseTouched(touch) || isBadgeTouched(touch);
}

bool NewMachine::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // A finished batch is looked at first: a touch on its bubble is claimed here without asking
    // the base class, which could turn it down.
    const CBatchProducingState* const batch = batches()->getStateByArea(m_areaData);
    if (batch && batch->isReadyForCollect() && isBadgeTouched(touch))
    {
        mapOf(this)->setAreaBaseHandledTouch(true);
        return true;
    }
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    // With the automation panel closed, the touch is marked as handled for the map and the tap is
    // decided in ccTouchEnded. With it open, the machine's switch reacts at once on touch down,
    // and ccTouchEnded then raises no tap. A machine without a switch still claims the touch but
    // does nothing with it.
    if (!AutomationManager::instance()->isAutomationPanelVisible())
        mapOf(this)->setAreaBaseHandledTouch(true);
    else if (AutomationSwitch::isShown(this))
    {
        automationButtonClicked(this);
        if (!batches()->isInBatchProducing(m_areaData))
            AutomationSwitch::flip(this);
    }
    return true;
}

void NewMachine::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void NewMachine::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // A tap needs all three: no movement since the touch began, a release on the machine or its
    // bubble, and no automation panel.
    if (!touchMoved && isAreaBaseTouched(touch) && !AutomationManager::instance()->isAutomationPanelVisible())
        onClicked();
    AreaBase::ccTouchEnded(touch, event);
    // Cleared after the base call, which therefore still finds the mark as this touch left it.
    touchMoved = false;
}

void NewMachine::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    touchMoved = false;
}

void NewMachine::onClicked()
{
    SoundEffectManager::sharedInstance()->playSpecificSound(this);
    m_controller->raiseEvent(NewMachineEvent::Tapped, false);
}

void NewMachine::onInputClicked(int input)
{
    constexpr int inputs = 3;
    const GameMap* const map = mapOf(this);
    if (!canReact(this) || (map && map->getState() == GameMapState_batchProducing) || input < 0 || input >= inputs)
        return;
    getApp()->getAudioService()->playEffect("machine.mp3");
    // Relies on the three input events having consecutive values: input 2 gives the value two
    // above Input0Tapped. The range check above keeps other numbers from turning into an unrelated
    // event.
    m_controller->raiseEvent(NewMachineEvent::Input0Tapped + input, false);
}

void NewMachine::onOutputClicked()
{
    const GameMap* const map = mapOf(this);
    if (canReact(this) && !(map && map->getState() == GameMapState_batchProducing))
        m_controller->raiseEvent(NewMachineEvent::OutputTapped, false);
}

void NewMachine::schedulerUpdateInput()
{
    // A delay of 0 leaves the reset to the scheduler instead of doing it inside the current call,
    // so further taps handled in the same go don't profit from it.
    scheduleOnce({this, &NewMachine::updateInputNum}, 0);
}

void NewMachine::updateInputNum(float)
{
    m_controller->setOperatePerFrame(1);
}

void NewMachine::setEnableInputOutput(bool enabled)
{
    // Opening the inputs also clears the moved mark, so a drag from moving the machine doesn't
    // carry over.
    m_controller->setEnableInputOutput(enabled);
    if (enabled)
        touchMoved = false;
}

// Automation

void NewMachine::performAutomation()
{
    m_controller->performAutomation();
}

void NewMachine::showAutomationButton()
{
    AutomationSwitch::show(this, m_model->getIsAutomationEnabled(), {this, &NewMachine::automationButtonClicked});
}

void NewMachine::hideAutomationButton()
{
    AutomationSwitch::hide(this);
}

void NewMachine::automationButtonClicked(engine::Object* sender)
{
    // Switching off is possible at any time, switching on only outside a batch. A machine with
    // automation off and a batch running gets the refusal, shown at the sender.
    if (m_model->getIsAutomationEnabled() || !batches()->isInBatchProducing(m_areaData))
        m_controller->toggleAutomation();
    else
        AutomationSwitch::refuse(this, sender);
}

// Animals

bool NewMachine::canAnimalBeAdded(int animalItemId)
{
    // Only the kind of animal named in the machine's record fits, and none can be added while a
    // batch runs.
    return !batches()->isInBatchProducing(m_areaData) && animalItemId == m_areaData->getAnimalId();
}

bool NewMachine::addAnimal()
{
    return m_model->addAnimal();
}

void NewMachine::setAnimalCount(int count)
{
    m_model->setAnimalCount(count);
}

// The base that the machine stands on

void NewMachine::objectAttached(AreaBase* base)
{
    // Looked up before the base class changes the attachment, as objectDetached does too. The flag
    // passed to the model is true only on a map that has finished loading, so bases put together
    // during loading can be told from those the player combines.
    const GameMap* const map = mapOf(this);
    AreaBase::objectAttached(base);
    m_model->setMachineBaseAreaData(base ? base->m_areaData.get() : nullptr, map && map->isLoadCompleted());
    AutomationManager::instance()->removeFromAutomatableList(this);
    // The check matters because the controller only offers a toggle: called without it, a machine
    // with automation off would be switched on by being placed.
    if (m_model->getIsAutomationEnabled())
        m_controller->toggleAutomation();
    m_controller->raiseEvent(NewMachineEvent::SetDown, false);
}

void NewMachine::objectDetached()
{
    // The layout editor takes all bases apart and puts them together again, as if the map were loading.
    const GameMap* const map = mapOf(this);
    AreaBase::objectDetached();
    // Without a map this flag is true, whereas objectAttached passes false in that case. While a
    // map is loading both pass false.
    m_model->setMachineBaseAreaData(nullptr, !map || map->isLoadCompleted());
}

// Slot 1 is the machine and is skipped. Slot 4 is the theme: removing it acts at once, while
// adding one does nothing here and takes effect in updateLoadingIcon. Any other slot, such as 2,
// goes to the model as a plug-in.
void NewMachine::updateMachineAfterCombine(int slot, int plugInItemId, int plugInObjectId, bool attached)
{
    constexpr int itself = 1;
    constexpr int theme = 4;
    const GameMap* const map = mapOf(this);
    if (slot == theme && !attached)
        m_controller->setMachineTheme(""); // a new one waits for its files
    else if (slot != itself && slot != theme)
        m_model->updatePlugIn(slot, plugInItemId, plugInObjectId, attached, map && map->isLoadCompleted());
}

void NewMachine::updateLoadingIcon(bool loaded, const char* theme)
{
    // Failed loads and null or empty names are passed over, and the machine keeps the theme it
    // has.
    if (loaded && theme && *theme)
        m_controller->setMachineTheme(theme);
}

void NewMachine::addProductToBase(int productId, int count)
{
    m_model->addProductToBase(productId, count);
}

// Skills

void NewMachine::playSkillEffect()
{
    AreaBase::playSkillEffect();
    // Only the view is set in motion; no event is raised and the model isn't told, so the machine
    // can look busy without a product in work. stopSkillEffect settles this by asking the model
    // for the working product.
    if (INewMachineView* const view = getView(); view && getIsWildHungerEnabled())
        view->startWorkingAnim();
}

void NewMachine::stopSkillEffect()
{
    AreaBase::stopSkillEffect();
    INewMachineView* const view = getView();
    if (m_model->getWorkingProductID() > 0)
        m_controller->raiseEvent(NewMachineEvent::WorkStarted, false); // what was in work goes on
    else if (view)
        view->quickFinishWorking();
}

// Where things are

Point NewMachine::getMachineInputScreenPositon(int index)
{
    INewMachineView* const view = getView();
    // Without a view the position is a default Point, which callers can't tell from a real one.
    // The two position getters below do the same, and the output area comes back as an empty list.
    return view ? view->getMachineInputScreenPositon(index) : Point();
}

Point NewMachine::getMachineOutputScreenPosition()
{
    INewMachineView* const view = getView();
    return view ? view->getMachineOutputScreenPosition() : Point();
}

Point NewMachine::getMachineOptionScreenPosition()
{
    INewMachineView* const view = getView();
    return view ? view->getMachineOptionScreenPosition() : Point();
}

std::vector<Point> NewMachine::getMachineOutputAreaScreenPos()
{
    INewMachineView* const view = getView();
    return view ? view->getMachineOutputAreaScreenPos() : std::vector<Point>();
}
