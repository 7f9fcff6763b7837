/*
 * Draws a machine from its layout, plays its animations and sounds, and turns taps into events for
 * its observers. The controller pushes goods and work in through the update and start methods; the
 * view answers with notifyObservers once something was tapped or shown. Two animation managers run
 * side by side, one for the machine and one for the layout of the current material, and both
 * report to onAnimationComplete, which picks the next sequence. The flags m_isWorking,
 * m_isFinishPending and m_isLifted steer this: a lifted machine starts no new sequence through
 * runAnimations, and the end of work is told once per finish.
 */
#include "Game/Objects/NewMachines/NewMachineCompleteView.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineOutputEffect.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineOutputLevelPopup.h"
#include "Game/Objects/NewMachines/NewMachineViewParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Debugging/Logging.h"
#include "engine-additions/TextureSet.h"

#include <algorithm>
#include <string_view>

using engine::MenuItemImage;
using engine::Node;
using engine::Point;
using engine::Sprite;
using namespace NewMachineViewParts;

namespace
{
// Marks the layout of the current material inside m_workArea, so that showWork can find it again.
constexpr int workTag = 4562;

void setShown(Node* node, bool shown)
{
    if (node)
        node->setVisible(shown);
}
}

// A delegate is told only the name of the sequence that ended, not whose it was. This one adds the
// manager, so the view can tell the material's layout from the machine's own, which reports to the
// view directly.
SubAnimationView::SubAnimationView(NewMachineCompleteView* view, engine::AnimationManager* manager)
    : m_view(view), m_manager(manager)
{
}

void SubAnimationView::completedAnimationSequenceNamed(const char* name)
{
    m_view->onAnimationComplete(m_manager, name);
}

// Loading

NewMachineCompleteView::NewMachineCompleteView(INewMachineController* controller, int itemId, const std::string& theme)
    : m_controller(controller), m_itemId(itemId), m_theme(theme)
{
}

// The work manager may be kept alive by others, so it has to lose its pointer to m_workDelegate
// before that goes with the view.
NewMachineCompleteView::~NewMachineCompleteView()
{
    unloadSubCCBI();
}

bool NewMachineCompleteView::init()
{
    Node* const layout = Layer::init() ? loadCCBI() : nullptr;
    if (!layout)
        return false;
    // The layout's own scale is multiplied by the content scale, taken as at least 1, and by the
    // scale of the item: 1 at a content scale of 2 and an item scale of 0.5 stays 1.
    const float density = std::max(1.f, engine::Director::instance()->getContentScaleFactor());
    layout->setPosition(0, 0);
    layout->setScale(layout->getScale() * density * getItemScale(m_itemId));
    addChild(layout);
    m_refillBar = NewMachineRefillBar::create();
    addChild(m_refillBar);
    setContentSize(layout->getContentSize());
    runAnimations("idle");
    // The effects are placed by the output areas, which loadCCBI has filled in by now.
    if (GlobalData::instance()->getConfigData()->getShowOutputEffect())
        initOutputEffectNodes();
    return true;
}

Node* NewMachineCompleteView::loadCCBI()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    if (const std::string common = QMUtils::getAppropriateResourcePath() + "/reclaim.plist";
        QMUtils::isImageResourceAvailable(common))
        textures->loadTextureSheet(common.c_str());
    const std::string id = std::to_string(m_itemId);
    const std::string downloads = QMUtils::getResourcePath();
    // A downloaded sheet decides for the whole machine: where it exists, layout and theme are
    // looked for among the downloads, too, and otherwise among the resources that came with the
    // game.
    const std::string root = QMUtils::fileExistsAtPath(downloads + "/" + id + "/" + id + ".plist")
                                 ? downloads
                                 : QMUtils::getAppropriateResourcePath();
    std::string file = root + "/" + id + "/" + id;
    // The plain sheet is loaded even if a theme follows, and both come before the layout that
    // looks up its images in them. Item 501 with the theme "snow" takes 501_snow/501_snow.ccbi if
    // that exists, or else 501/501.ccbi.
    textures->loadTextureSheetToTexSet((file + ".plist").c_str());
    const std::string themed = root + "/" + id + "_" + m_theme + "/" + id + "_" + m_theme;
    if (!m_theme.empty() && QMUtils::fileExistsAtPath(themed + ".ccbi"))
    {
        file = themed;
        textures->loadTextureSheetToTexSet((file + ".plist").c_str());
    }
    engine::AnimationManager* animations = nullptr;
    const AtlasSwitch atlas;
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBILayoutFromCache((file + ".ccbi").c_str(), this, &animations);
    m_animations = animations;
    // Counts the timelines saodong1, saodong2 and so on up to 9 and stops at the first gap: with
    // 1, 2 and 4 present the count is 2. playSaodongAnimation draws its number from this range, so
    // each number in it must exist.
    while (m_saodongCount < 9 &&
           GameUtil::containsTimeline(m_animations, ("saodong" + std::to_string(m_saodongCount + 1)).c_str()))
        ++m_saodongCount;
    addWaterEffects();
    return layout;
}

void NewMachineCompleteView::addWaterEffects()
{
    for (const auto& place : m_waterNodes)
    {
        const engine::Ref<Node> node = place; // the effect's layout may name another one
        // The tag set in the layout chooses the effect: a node with the tag 2 gets
        // fx_inwater_water2.ccbi. Where no file is found, the place stays without one.
        const std::string file = node ? QMUtils::getAvailableResourcePath("resort/common/fx_inwater_water" +
                                                                          std::to_string(node->getTag()) + ".ccbi")
                                      : "";
        Node* const effect =
            file.empty() ? nullptr
                         : getApp()->getLayoutManager()->loadCCBILayoutFromCache(file.c_str(), this, nullptr, true);
        if (!effect)
            continue;
        effect->setPosition(middleOf(*node));
        node->addChild(effect);
    }
}

// Called by the layout loader for each named node. True means that the name is known, even if the
// node turned out to be no button; the field is then null and an error is logged. All the fields
// stay null when a layout lacks the name, so the code below checks them before use.
bool NewMachineCompleteView::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    if (target != this)
        return false;
    const std::string_view member = name;
    const auto takeNode = [&](const std::string& known, engine::Ref<Node>& field)
    {
        if (member == known)
            field = node;
        return member == known;
    };
    const auto takeButton = [&](const std::string& known, engine::Ref<MenuItemImage>& field)
    {
        if (member != known)
            return false;
        field = dynamic_cast<MenuItemImage*>(node);
        if (!field)
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Machine,
                                                         "%s of machine %d is no button", name, m_itemId);
        return true;
    };
    for (size_t i = 0; i < places; ++i)
    {
        const std::string number = std::to_string(i);
        if (takeNode("input" + number + "Area", m_inputAreas[i]) ||
            takeButton("input" + number + "ItemImage", m_inputButtons[i]) ||
            takeNode("output" + number + "Area", m_outputAreas[i]) ||
            takeButton("outputHint" + number + "ItemImage", m_hintButtons[i]))
            return true;
    }
    for (size_t i = 0; i < std::size(m_animalNodes); ++i)
        if (takeNode("animal" + std::to_string(i) + "Node", m_animalNodes[i]))
            return true;
    // These names count from 1, unlike the others: m_effect1 goes to m_waterNodes[0].
    for (size_t i = 0; i < std::size(m_waterNodes); ++i)
        if (takeNode("m_effect" + std::to_string(i + 1), m_waterNodes[i]))
            return true;
    return takeNode("subAnimationArea", m_workArea) || takeNode("optionArea", m_optionArea) ||
           takeButton("optionItemImage", m_optionButton) || takeButton("outputItemImage", m_outputButton);
}

engine::MenuHandler NewMachineCompleteView::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    if (target != this)
        return {};
    if (selector == "onOptionClicked")
        return {this, &NewMachineCompleteView::onOptionClicked};
    if (selector == "onInput0Clicked")
        return {this, &NewMachineCompleteView::onInput0Clicked};
    if (selector == "onInput1Clicked")
        return {this, &NewMachineCompleteView::onInput1Clicked};
    if (selector == "onInput2Clicked")
        return {this, &NewMachineCompleteView::onInput2Clicked};
    if (selector == "onOutputClicked")
        return {this, &NewMachineCompleteView::onOutputClicked};
    return {};
}

engine::ControlHandler NewMachineCompleteView::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// Entering and leaving

void NewMachineCompleteView::onEnter()
{
    Layer::onEnter();
    // The managers hold plain pointers to their delegates, so these are set only while the view is
    // on stage and cleared in onExit.
    if (m_animations)
        m_animations->setDelegate(this);
    if (m_workAnimations)
        m_workAnimations->setDelegate(m_workDelegate.get());
    orderTray(m_outputAreas);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &NewMachineCompleteView::internetImageReady);
    // Repeats until disableIOMenuSwallow has reached all menus and unschedules itself.
    schedule({this, &NewMachineCompleteView::disableIOMenuSwallow});
}

void NewMachineCompleteView::onExit()
{
    Layer::onExit();
    if (m_animations)
        m_animations->setDelegate(nullptr);
    if (m_workAnimations)
        m_workAnimations->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
}

// Missing buttons are left out, so callers can use each entry without a check.
std::vector<MenuItemImage*> NewMachineCompleteView::getButtons() const
{
    std::vector<MenuItemImage*> buttons{m_optionButton, m_outputButton};
    buttons.insert(buttons.end(), std::begin(m_inputButtons), std::end(m_inputButtons));
    buttons.insert(buttons.end(), std::begin(m_hintButtons), std::end(m_hintButtons));
    std::erase(buttons, nullptr);
    return buttons;
}

/// A finger that rests on a button picks the machine up, so the farm has to feel it, too.
void NewMachineCompleteView::disableIOMenuSwallow(float)
{
    bool isDone = true;
    for (MenuItemImage* const button : getButtons())
    {
        button->setMethodOwner(this);
        // The button is its own argument, so that the one callback for all of them learns which
        // was touched.
        button->setUserArg(button);
        button->setSelectedMethod(&NewMachineCompleteView::newMachineMenuItemSelectedCallback);
        auto* const menu = dynamic_cast<engine::Menu*>(button->getParent());
        if (!menu)
            continue;
        // The call stands before isDone on purpose: the other way round, one menu that fails would
        // keep the rest from being tried in this round. A single failure brings the method back
        // for another one.
        isDone = GameUtil::setSwallowTouchEventEnabled(menu, false) && isDone;
    }
    if (isDone)
        unschedule({this, &NewMachineCompleteView::disableIOMenuSwallow});
}

// Taps

void NewMachineCompleteView::newMachineMenuItemSelectedCallback(void* button)
{
    if (GlobalData::instance()->isMyFarm() && getMapState() == GameMapState_normal)
    {
        GameMapLongPressHandleLayer* const longPress =
            GameMapLongPressHandleLayer::m_bEnabled ? GameMapLongPressHandleLayer::getInstance() : nullptr;
        // Keeps the answer of the long press layer for onOptionClicked, which ignores the tap if
        // the press was refused. Without such a layer every press is accepted.
        m_isOptionPressAccepted = !longPress || longPress->setTouchedMenuAndAreaBase(
                                                    static_cast<MenuItemImage*>(button), m_controller->getOwner());
    }
    if (GameMap* const map = mapOnScreen())
        map->setAreaBaseHandledTouch(true);
}

bool NewMachineCompleteView::clickAvalid() const
{
    return acceptsTaps(m_controller);
}

void NewMachineCompleteView::onOptionClicked(engine::Object*)
{
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    // A tap counts only if the camera isn't locked, the press before it was accepted and the
    // controller takes taps at the moment.
    if (!(camera && camera->isTouchLocked()) && m_isOptionPressAccepted && clickAvalid())
        notifyObservers(NewMachineEvent::OptionTapped);
}

void NewMachineCompleteView::onInputClicked(int input)
{
    if (!clickAvalid())
        return;
    // While large orders are being set up, a tap on any part means the machine as a whole, so the
    // input number is dropped.
    if (getMapState() == GameMapState_batchProducing)
        return notifyObservers(NewMachineEvent::Tapped);
    getApp()->getAudioService()->playEffect("machine.mp3");
    // The events of the inputs have to follow one another in the enumeration: input 2 is sent as
    // Input0Tapped + 2. The same holds for Input0Shown in updateInput.
    notifyObservers(NewMachineEvent::Input0Tapped + input);
}

void NewMachineCompleteView::onOutputClicked(engine::Object*)
{
    if (clickAvalid())
        notifyObservers(getMapState() == GameMapState_batchProducing ? NewMachineEvent::Tapped
                                                                     : NewMachineEvent::OutputTapped);
}

// What lies in the machine

/// In a gallery nothing changes, and a lifted machine is brought up to date when it stands again.
bool NewMachineCompleteView::isStill() const
{
    return m_isLifted || m_controller->getOwner()->m_areaData->isGalleryMode();
}

void NewMachineCompleteView::updateOption(int productId)
{
    if (isStill() || !m_optionArea)
        return;
    // The id is kept before the icon is asked for, because internetImageReady compares later
    // downloads with it.
    m_optionProductId = productId;
    if (productId > 0)
        setUpOptionImage(getApp()->getResourceManager()->loadResourceForItemIcon(productId, false, "item", 3));
    notifyObservers(NewMachineEvent::OptionShown);
}

void NewMachineCompleteView::internetImageReady(const char* path, const char* id, const char*)
{
    // Downloads for other items are announced here as well. With product 812 on show, only the id
    // "812" changes the icon; one that arrives after the option has changed is passed over.
    if (path && id && std::to_string(m_optionProductId) == id)
        setUpOptionImage(path);
}

/// A spinner as long as the icon is on its way.
void NewMachineCompleteView::setUpOptionImage(const char* path)
{
    FX::delWaittingAnimation(m_optionArea);
    m_optionArea->removeAllChildren();
    if (!path || !*path)
    {
        FX::addWaittingAnimation(m_optionArea, 0, 0);
        return;
    }
    Sprite* const icon = createIcon(path);
    const Node* const frame = m_optionArea->getParent();
    // The width is a divisor below, so an icon without one is not shown.
    if (!icon || !frame || icon->getContentSize().width <= 0)
        return;
    // Fits the icon to the width of the frame: a frame of 80 and an icon of 160 give 0.5, times
    // the scale of the item.
    icon->setScale(frame->getContentSize().width / icon->getContentSize().width * getItemScale(m_itemId));
    m_optionArea->addChild(icon);
}

void NewMachineCompleteView::updateInput(int input, const std::vector<int>& materials, bool showRefill)
{
    if (isStill() || input < 0 || static_cast<size_t>(input) >= places)
        return;
    if (Node* const area = m_inputAreas[input])
    {
        area->removeAllChildren();
        // Only the first places are drawn here. What lies beyond them is shown by
        // NewMachineCapacityPlugIn, which skips just as many.
        addMaterials(area, std::to_string(m_itemId) + "_input" + std::to_string(input) + "_",
                     std::span(materials).first(std::min(materials.size(), places)));
    }
    // The controller's flag has the last word; NewMachine::checkAndAddAnimations turns it off
    // while it puts a large order into the running state.
    if (!materials.empty() && showRefill && m_controller->getShowRefillBar())
        m_refillBar->showRefileProgressBar();
    notifyObservers(NewMachineEvent::Input0Shown + input);
}

void NewMachineCompleteView::updateOutput(const std::vector<int>& products)
{
    if (isStill())
        return;
    // The full number is kept, even beyond the places of the tray. runAnimationFinish and
    // playGotOutputEffectIfNeed use it as the index of the first free place and check it against
    // places first.
    m_productCount = static_cast<int>(products.size());
    updateOutputHint(m_productCount);
    for (size_t i = 0; i < places; ++i)
    {
        Node* const area = m_outputAreas[i];
        // Each effect is hidden first and comes back only where a product lies, so a place that
        // was emptied loses its effect.
        setShown(m_outputEffects[i], false);
        if (!area)
            continue;
        area->removeAllChildren();
        if (i >= products.size())
            continue;
        const Sprite* const sprite =
            addToMiddle(area, std::to_string(m_itemId) + "_output_" + std::to_string(products[i]) + ".png");
        if (MachineOutputEffect* const effect = m_outputEffects[i])
        {
            effect->setVisible(true);
            effect->addjustScale(sprite->getContentSize());
        }
    }
    notifyObservers(NewMachineEvent::OutputShown);
}

/// The tray has one button for each number of products.
void NewMachineCompleteView::updateOutputHint(int count)
{
    if (!m_outputButton || count < 0 || static_cast<size_t>(count) > places)
        return;
    const bool hasHints = std::all_of(std::begin(m_hintButtons), std::end(m_hintButtons),
                                      [](const auto& button) { return static_cast<bool>(button); });
    // With a full set of hint buttons exactly one button is on: the output button for 0 products,
    // m_hintButtons[1] for 2. If one hint is missing, the output button serves every number. A
    // count outside the range returned above and changed nothing.
    m_outputButton->setEnabled(!hasHints || count == 0);
    for (size_t i = 0; hasHints && i < places; ++i)
        m_hintButtons[i]->setEnabled(static_cast<size_t>(count) == i + 1);
}

void NewMachineCompleteView::initOutputEffectNodes()
{
    constexpr int behindTheProducts = 10;
    for (size_t i = 0; i < places; ++i)
    {
        Node* const area = m_outputAreas[i];
        MachineOutputEffect* const effect = area && area->getParent() ? MachineOutputEffect::create() : nullptr;
        if (!effect)
            continue;
        // The effect becomes a sibling of the area and not its child, since updateOutput removes
        // all children of the area. Both therefore share a coordinate system, and the middle of
        // the area is added to its position.
        effect->setPosition(area->getPosition() + middleOf(*area));
        area->getParent()->addChild(effect, behindTheProducts);
        m_outputEffects[i] = effect;
    }
}

void NewMachineCompleteView::updateAnimals(int count)
{
    // A count of 2 shows the first two animals and hides the rest; 0 or less leaves them all as
    // they are.
    for (int i = 0; count > 0 && i < static_cast<int>(std::size(m_animalNodes)); ++i)
        setShown(m_animalNodes[i], i < count);
}

// Work

void NewMachineCompleteView::scheduleFinish(int seconds)
{
    // The layout says how long before the end its last movement begins, in hundredths of a second.
    const float lead = m_workArea ? static_cast<float>(std::max(0, m_workArea->getTag())) / 100 : 0;
    // A tag of 150 means 1.5 seconds, so work of 10 seconds has its finish after 8.5. A lead
    // longer than the work gives 0, and a negative tag counts as no lead.
    scheduleOnce({this, &NewMachineCompleteView::finishWorking}, std::max(0.f, static_cast<float>(seconds) - lead));
}

// The material is stored first because loadSubCCBI builds its file name from it, and the old
// layout is unloaded before the new one takes its fields. Clearing m_isFinishPending drops the end
// of earlier work that was still being shown. If there is a "prepare" sequence,
// onAnimationComplete goes on to "start" after it.
void NewMachineCompleteView::startWorking(int materialId, int seconds)
{
    m_workingMaterialId = materialId;
    // The exchange yields the old value, so the flag passed on is true for the first start of this
    // view and false for all later ones.
    playStartSound(m_itemId, !std::exchange(m_hasStarted, true));
    scheduleFinish(seconds);
    m_isWorking = true;
    m_isFinishPending = false;
    unloadSubCCBI();
    loadSubCCBI();
    if (!runAnimations("prepare"))
        runAnimations("start");
    notifyObservers(NewMachineEvent::WorkShown);
}

void NewMachineCompleteView::startBatchWorking(int materialId, int seconds)
{
    // Work that already runs is left alone, so a repeated call neither restarts the animation nor
    // moves the timer.
    if (m_isWorking)
        return;
    playStartSound(m_itemId, !std::exchange(m_hasStarted, true));
    m_workingMaterialId = materialId;
    // The full time is used, without the lead of scheduleFinish, because finishBatchWorking plays
    // no finish sequence.
    scheduleOnce({this, &NewMachineCompleteView::finishBatchWorking}, static_cast<float>(seconds));
    m_isWorking = true;
    unloadSubCCBI();
    loadSubCCBI();
    runAnimations("start");
}

void NewMachineCompleteView::finishBatchWorking(float)
{
    m_workingMaterialId = -1;
    m_isWorking = false;
    unloadSubCCBI();
    stopCurrentAnimation();
}

void NewMachineCompleteView::playWorkingAnim()
{
    m_isWorking = true;
    runAnimations("start");
}

// Sets the timer anew for the time that is left. With none left, the work ends at once, but only
// if there is any, or an idle machine would play its finish.
void NewMachineCompleteView::onWorkSpeedUp(int seconds)
{
    if (seconds > 0)
        scheduleFinish(seconds);
    else if (m_isWorking)
        finishWorking();
}

// Reached by the timer or straight from onWorkSpeedUp; unscheduling keeps the timer from ending
// the same work twice. The old sequences are stopped before the finish starts, because
// stopCurrentAnimation switches to "idle" and would cut it off.
void NewMachineCompleteView::finishWorking(float)
{
    unschedule({this, &NewMachineCompleteView::finishWorking});
    m_isWorking = false;
    stopCurrentAnimation();
    const bool isShown = runAnimationFinish();
    m_isFinishPending = true;
    // Nothing will tell the end when nothing shows it.
    if (!isShown)
        scheduleOnce({this, &NewMachineCompleteView::finishWorkingInMovingMode}, 0);
}

bool NewMachineCompleteView::runAnimationFinish()
{
    if (!m_isPaused)
        playFinishSound(m_itemId);
    // Both sequences are tried, and either is enough for true. With two products in the tray the
    // second one is "finish3"; with a full tray only "finish" is left.
    const bool isShown = runAnimations("finish");
    // To the place in the tray where the product will lie
    return (static_cast<size_t>(m_productCount) < places &&
            runAnimations(("finish" + std::to_string(m_productCount + 1)).c_str())) ||
           isShown;
}

void NewMachineCompleteView::finishWorkingInMovingMode(float)
{
    // The end of a finish sequence, the zero timer of finishWorking and the setting down of the
    // machine all lead here. The exchange lets the first of them send the event and silences the
    // others.
    if (!std::exchange(m_isFinishPending, false))
        return;
    notifyObservers(NewMachineEvent::WorkEndShown);
}

// Ends any work without a finish sequence. Both timers are stopped and the pending finish is
// cleared, so WorkEndShown doesn't follow later; observers get QuickFinishShown in its place.
void NewMachineCompleteView::quickFinishWorking()
{
    unschedule({this, &NewMachineCompleteView::finishWorking});
    unschedule({this, &NewMachineCompleteView::finishBatchWorking});
    m_isWorking = false;
    m_isFinishPending = false;
    stopCurrentAnimation();
    unloadSubCCBI();
    m_workingMaterialId = -1;
    notifyObservers(NewMachineEvent::QuickFinishShown);
}

/// What is made looks different for each material, if the machine has layouts for that.
void NewMachineCompleteView::loadSubCCBI()
{
    const std::string id = std::to_string(m_itemId);
    const std::string file =
        QMUtils::getResourcePath() + "/" + id + "/" + id + "_" + std::to_string(m_workingMaterialId) + ".ccbi";
    engine::AnimationManager* animations = nullptr;
    Node* const layout = QMUtils::fileExistsAtPath(file)
                             ? getApp()->getLayoutManager()->loadCCBILayout(file.c_str(), this, &animations)
                             : nullptr;
    if (!layout || !animations)
        return;
    m_workAnimations = animations;
    m_workDelegate = std::make_unique<SubAnimationView>(this, animations);
    animations->setDelegate(m_workDelegate.get());
    if (!m_workArea)
        return;
    m_workArea->setContentSize({});
    layout->setPosition(0, 0);
    m_workArea->addChild(layout, 0, workTag);
    // A layout that is loaded while the machine is lifted stays hidden until playMoveDownAnimation
    // shows it.
    showWork(!m_isLifted);
}

void NewMachineCompleteView::unloadSubCCBI()
{
    // Only the manager is let go. m_workDelegate stays alive, because this method can run inside
    // one of its calls, by way of onAnimationComplete.
    if (m_workAnimations)
        m_workAnimations->setDelegate(nullptr);
    m_workAnimations = nullptr;
    if (m_workArea)
        m_workArea->removeAllChildren();
}

void NewMachineCompleteView::showWork(bool shown)
{
    setShown(m_workArea ? m_workArea->childByTag(workTag) : nullptr, shown);
}

// Animations

bool NewMachineCompleteView::runAnimations(const char* name)
{
    bool runs = false;
    for (engine::AnimationManager* const animations : {m_workAnimations.get(), m_animations.get()})
        if (!m_isLifted && GameUtil::containsTimeline(animations, name))
        {
            animations->runAnimationsForSequenceNamed(name);
            runs = true;
        }
    return runs;
}

void NewMachineCompleteView::stopCurrentAnimation()
{
    for (engine::AnimationManager* const animations : {m_workAnimations.get(), m_animations.get()})
        if (animations)
            animations->stop();
    // Leaves the machine in its resting pose, so a caller that wants another sequence has to start
    // it after this call.
    runAnimations("idle");
}

void NewMachineCompleteView::completedAnimationSequenceNamed(const char* name)
{
    onAnimationComplete(m_animations, name);
}

void NewMachineCompleteView::onAnimationComplete(engine::AnimationManager* manager, const char* name)
{
    // unloadSubCCBI below can give up the view's reference to the very manager that is calling, so
    // another one is held until the method ends. The name is copied for the same reason, as it may
    // belong to that manager.
    const engine::Ref<engine::AnimationManager> kept(manager);
    const std::string sequence = name;
    // "move_down" and the saodong sequences return to whatever the machine was doing. "start" is
    // repeated by its own manager alone, and only if nothing else has begun there. Of several
    // finish sequences the first to end completes the work; m_isFinishPending is then false and
    // the others are ignored.
    if (sequence == "move_down")
        runAnimations(m_isWorking ? "start" : "idle");
    else if (sequence == "prepare")
    {
        stopCurrentAnimation();
        runAnimations("start");
    }
    else if (sequence == "start" && !m_isLifted && manager->getRunningSequence().empty())
        manager->runAnimationsForSequenceNamed("start"); // as long as the work goes on
    else if (sequence.starts_with("finish") && m_isFinishPending)
    {
        // Observers are told last. If they start new work in answer, its layout and material would
        // otherwise be thrown away by these lines.
        stopCurrentAnimation();
        unloadSubCCBI();
        m_workingMaterialId = -1;
        finishWorkingInMovingMode();
    }
    else if (sequence.find("saodong") != sequence.npos)
        runAnimations(m_isWorking ? "start" : "idle"); // a large order goes on
}

void NewMachineCompleteView::playSaodongAnimation()
{
    // The count is also the divisor, so 0 must not get past this check. With 3 timelines a random
    // 7 gives 7 % 3 + 1, which is "saodong2".
    if (m_animations && m_saodongCount > 0)
        m_animations->runAnimationsForSequenceNamed(
            ("saodong" + std::to_string(engine::Random::next() % m_saodongCount + 1)).c_str());
}

void NewMachineCompleteView::playMoveUpAnimation()
{
    showWork(false);
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    // Has to run before m_isLifted is set, since runAnimations starts nothing after that.
    runAnimations("move_up");
    m_isLifted = true;
    setEnableInputOutput(false);
}

void NewMachineCompleteView::playMoveDownAnimation()
{
    showWork(true);
    // Cleared before the sequences and the refresh: runAnimations and isStill would otherwise turn
    // both away, and the goods that changed during the lift would not be drawn.
    m_isLifted = false;
    if (!runAnimations("move_down"))
        runAnimations(m_isWorking ? "start" : "idle");
    setEnableInputOutput(true);
    notifyObservers(NewMachineEvent::Refresh);
    // If the lift came in the middle of a finish sequence, its end may never be reported, so it is
    // told here. Without a pending finish nothing happens.
    finishWorkingInMovingMode();
}

void NewMachineCompleteView::prePlayConstructionAnimation()
{
    constexpr float seconds = 0.5f;
    // The construction sequence is the callback of the camera movement, so it begins once the
    // machine is in view.
    sceneMoveToNode(this, 0.5f, 0.5f, seconds, 0, {this, &NewMachineCompleteView::playConstructionAnimation});
}

void NewMachineCompleteView::playConstructionAnimation()
{
    showWork(true);
    getApp()->getAudioService()->playEffect("buildMachine.mp3");
    runAnimations("upgrade");
}

void NewMachineCompleteView::setCCBAnimFakeMode(bool fake)
{
    if (m_animations)
        m_animations->setFakeMode(fake);
}

void NewMachineCompleteView::setEnableInputOutput(bool enabled)
{
    for (MenuItemImage* const button : getButtons())
    {
        // The option button is hidden but not disabled, unlike the buttons for goods.
        if (button != m_optionButton)
            button->setEnabled(enabled);
        button->setVisible(enabled);
    }
    // The loop has just enabled every hint button, so the choice of the one that fits the number
    // of products must come after it.
    if (enabled)
        updateOutputHint(m_productCount);
    setShown(m_optionArea, enabled);
    for (size_t i = 0; i < places; ++i)
    {
        setShown(m_inputAreas[i], enabled);
        setShown(m_outputAreas[i], enabled);
        // An effect comes back only where a product lies, which shows in the children of its area.
        setShown(m_outputEffects[i], enabled && m_outputAreas[i] && m_outputAreas[i]->getChildren()->count() > 0);
    }
}

// Mastery

void NewMachineCompleteView::playGotOutputEffectIfNeed()
{
    if (static_cast<size_t>(m_productCount) >= places)
        return;
    const std::vector<float> stars = m_controller->getMasteryPercentOfAllLevels();
    if (std::any_of(stars.begin(), stars.end(), [](float star) { return star < 1; }))
        showMastery(this, m_controller, m_levelPopup,
                    getPosition() + Point(0, getContentSize().height * 0.5f *
                                                 engine::Director::instance()->getContentScaleFactor()),
                    m_outputAreas[m_productCount]); // where the product lay
}

void NewMachineCompleteView::onRotate()
{
    if (m_levelPopup && m_levelPopup->isVisible())
        m_levelPopup->refreshStars();
}

// Where things are

Node* NewMachineCompleteView::getOptionArea()
{
    return m_optionArea;
}

Point NewMachineCompleteView::getMachineInputScreenPositon(int input)
{
    const bool isThere = input >= 0 && static_cast<size_t>(input) < places;
    return getPlace(isThere ? m_inputButtons[input].get() : nullptr);
}

Point NewMachineCompleteView::getMachineOutputScreenPosition()
{
    return getPlace(m_outputButton);
}

// These are the origins of the areas, not their middles. Missing areas are skipped, so an index in
// the result need not be the number of the place.
std::vector<Point> NewMachineCompleteView::getMachineOutputAreaScreenPos()
{
    std::vector<Point> positions;
    for (const auto& area : m_outputAreas)
        if (area)
            positions.push_back(area->convertToWorldSpace({0, 0}));
    return positions;
}

Point NewMachineCompleteView::getMachineOptionScreenPosition()
{
    return getPlace(m_optionButton);
}
