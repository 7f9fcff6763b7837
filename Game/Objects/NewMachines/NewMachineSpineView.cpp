/*
 * Draws a newer machine as a skeleton whose named slots hold the goods, the option icon and the
 * tap areas. Taps and finished animations go out as events to the observers, while the update
 * methods bring the contents in. Three flags steer the animations: whether the machine works,
 * whether it is lifted, and whether an end of work has still to be reported. While it is lifted,
 * updates to the goods are dropped; landing sends Refresh so that they can be made again. Slots
 * can be missing from a skeleton, so lookups may answer null.
 */
#include "Game/Objects/NewMachines/NewMachineSpineView.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/TapGestureRecognizer.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/NewMachineOutputLevelPopup.h"
#include "Game/Objects/NewMachines/NewMachineViewParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Node;
using engine::Point;
using engine::SkeletonAnimation;
using engine::Sprite;
using namespace NewMachineViewParts;

namespace
{
// Pictures and tap areas are children of the same slots. Separate tags let a picture be replaced
// without taking the tap area with it.
constexpr int pictureTag = 100; ///< on a slot
constexpr int tapTag = 200;
constexpr int effectTag = 1001;
// Used for going up and for coming down, so both moves cover the same distance.
constexpr Point liftedPlace{0, 56};

float getAdjustedScale()
{
    return getApp()->getGraphicsContext()->adjustedScale(1);
}

/// Null when a file is missing in both roots. The path is the same for both files but for their endings.
SkeletonAnimation* loadSkeleton(const std::string& path)
{
    const std::string skeleton = QMUtils::getAvailableResourcePath(path + ".json");
    if (skeleton.empty())
        return nullptr;
    // Built from the path that was found, so both files come from the same root: "x/12.json" leads
    // to "x/12.atlas".
    const std::string atlas = skeleton.substr(0, skeleton.rfind('.')) + ".atlas";
    const float density = engine::Director::instance()->getContentScaleFactor();
    // With a density of 2 and an adjusted scale of 1.5 the skeleton is loaded at a third of its
    // size.
    return SkeletonAnimation::createWithJsonFile(skeleton, atlas, 1 / (density * getAdjustedScale()));
}
}

// Loading

NewMachineSpineView::NewMachineSpineView(INewMachineController* controller, int itemId, const std::string& kind,
                                         const std::string&)
    : m_controller(controller), m_itemId(itemId), m_id(std::to_string(itemId)), m_isBuilt(kind == "complete")
{
}

NewMachineSpineView::~NewMachineSpineView()
{
    // The listener holds a plain pointer to this view, so it must not stay on a skeleton that
    // outlives it.
    if (m_skeleton)
        m_skeleton->setCompleteListener({});
}

SkeletonAnimation* NewMachineSpineView::loadSpineFx(const std::string& name)
{
    return loadSkeleton("spine_common/" + name + "/" + name);
}

SkeletonAnimation* NewMachineSpineView::loadSpine()
{
    // The sheet is optional and loaded ahead of the skeleton; only a missing skeleton makes
    // initView fail.
    const std::string sheet = QMUtils::getAvailableResourcePath(m_id + "/" + m_id + ".plist");
    if (!sheet.empty())
        getApp()->getTextureManager()->loadTextureSheetToTexSet(sheet.c_str());
    return loadSkeleton(m_id + "/spine/" + m_id);
}

bool NewMachineSpineView::initView()
{
    SkeletonAnimation* const skeleton = loadSpine();
    if (!skeleton)
        return false;
    m_skeleton = skeleton;
    // Done before addGround and addTapAreas, which look up slots by name.
    skeleton->updateSlotNodeMap();
    // Counts from 1 without gaps: with saodong1, saodong2 and saodong4 the count is 2 and the last
    // one is never picked.
    while (skeleton->hasAnimation("saodong" + std::to_string(m_saodongCount + 1)))
        ++m_saodongCount;
    addGround();
    skeleton->setCompleteListener([this](engine::TrackEntry* entry) { onAnimationComplete(entry->animation->name); });
    addChild(skeleton);
    m_refillBar = NewMachineRefillBar::create();
    addChild(m_refillBar);
    setContentSize(skeleton->getBoundingBox().size * 0.5f);
    // A machine under construction plays "uc" once and gets no tap areas.
    if (!m_isBuilt)
    {
        play("uc", false);
        return true;
    }
    play("idle", true);
    addTapAreas();
    return true;
}

void NewMachineSpineView::addGround()
{
    SkeletonAnimation* const ground = loadSpineFx("ground_bg");
    if (!ground)
        return;
    // The ground is a child of the view, not of the skeleton, so the slot's place is converted
    // through world coordinates.
    if (const Node* const slot = getSlot("ground_bg"))
        ground->setPosition(convertToNodeSpace(slot->convertToWorldSpace({})));
    // Order -1 draws it behind the skeleton.
    addChild(ground, -1, effectTag);
    ground->setAnimation("idle", true);
    m_ground = ground;
}

void NewMachineSpineView::addTapAreas()
{
    // Answers null for a slot that the skeleton lacks, so the caller adds a start target only
    // where there is a recognizer.
    const auto watch = [](Node* slot, const engine::Callback<engine::Object*>& tapped)
    {
        if (!slot)
            return static_cast<TapGestureRecognizer*>(nullptr);
        TapGestureRecognizer* const taps = TapGestureRecognizer::create();
        taps->setTarget(tapped);
        slot->addChild(taps, 0, tapTag);
        return taps;
    };
    if (auto* const taps = watch(getOptionArea(), {this, &NewMachineSpineView::onOptionClicked}))
        taps->setTapStartTarget({this, &NewMachineSpineView::onOptionTouchBegin});
    // The callback does not say which input was tapped, so each input has a method of its own.
    watch(getInputSlot(0), {this, &NewMachineSpineView::onInput0Clicked});
    watch(getInputSlot(1), {this, &NewMachineSpineView::onInput1Clicked});
    watch(getInputSlot(2), {this, &NewMachineSpineView::onInput2Clicked});
    watch(getSlot(m_id + "_output_ground"), {this, &NewMachineSpineView::onOutputClicked});
}

Node* NewMachineSpineView::getSlot(const std::string& name) const
{
    return m_skeleton ? m_skeleton->findSlotNode(name) : nullptr;
}

Node* NewMachineSpineView::getInputSlot(int input) const
{
    // For machine 12 and input 0 the slot is "12_input0Area".
    return getSlot(m_id + "_input" + std::to_string(input) + "Area");
}

Node* NewMachineSpineView::getOutputSlot(int place) const
{
    return getSlot(m_id + "_output" + std::to_string(place) + "Area");
}

Node* NewMachineSpineView::getOptionArea()
{
    return getSlot(m_id + "_optionArea");
}

void NewMachineSpineView::onEnter()
{
    Node::onEnter();
    // Heard only between onEnter and onExit; a download that ends while the view is off the scene
    // does not reach it.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &NewMachineSpineView::internetImageReady);
}

void NewMachineSpineView::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Node::onExit();
}

// Taps

bool NewMachineSpineView::clickAvalid() const
{
    return acceptsTaps(m_controller);
}

void NewMachineSpineView::showHint(const std::string& skin)
{
    constexpr float seconds = 0.1f;
    // Hiding everything first leaves one hint at a time, even when taps follow quickly.
    m_skeleton->hideAllSkins();
    m_skeleton->showSkin(skin);
    scheduleOnce({this, &NewMachineSpineView::hideHint}, seconds);
}

void NewMachineSpineView::hideHint(float)
{
    m_skeleton->hideAllSkins();
}

void NewMachineSpineView::onOptionTouchBegin(engine::Object*)
{
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    // Claims the touch for the machine under the same conditions that onOptionClicked checks, so
    // the map keeps a touch that would lead to nothing here.
    if (GameMap* const map = mapOnScreen(); map && !(camera && camera->isTouchLocked()) && clickAvalid())
        map->setAreaBaseHandledTouch(true);
}

void NewMachineSpineView::onOptionClicked(engine::Object*)
{
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    // Checked again, because the camera may have locked the touch since it began.
    if ((camera && camera->isTouchLocked()) || !clickAvalid())
        return;
    showHint("option_hint");
    notifyObservers(NewMachineEvent::OptionTapped);
}

void NewMachineSpineView::onInputClicked(int input)
{
    if (!clickAvalid())
        return;
    // During batch production the whole machine is one target: no hint, no sound, and the same
    // event whichever input was hit.
    if (getMapState() == GameMapState_batchProducing)
        return notifyObservers(NewMachineEvent::Tapped);
    showHint("input" + std::to_string(input) + "_hint");
    getApp()->getAudioService()->playEffect("machine.mp3");
    // Counts on the events of the inputs following each other in order: input 2 sends Input0Tapped
    // + 2.
    notifyObservers(NewMachineEvent::Input0Tapped + input);
}

void NewMachineSpineView::onOutputClicked(engine::Object*)
{
    if (!clickAvalid())
        return;
    if (getMapState() == GameMapState_batchProducing)
        return notifyObservers(NewMachineEvent::Tapped);
    showHint("output_hint");
    notifyObservers(NewMachineEvent::OutputTapped);
}

// What lies in the machine

void NewMachineSpineView::updateOption(int productId)
{
    if (m_isLifted)
        return;
    // Kept so that internetImageReady can tell whether a later download still belongs to the
    // option on show. For 0 or less the picture is left alone and only the event goes out.
    m_optionProductId = productId;
    if (productId > 0)
        setUpOptionImage(getApp()->getResourceManager()->loadResourceForItemIcon(productId, false, "item", 3));
    notifyObservers(NewMachineEvent::OptionShown);
}

void NewMachineSpineView::internetImageReady(const char* path, const char* id, const char*)
{
    // A download for an option that has been changed meanwhile does not match and is ignored.
    if (path && id && std::to_string(m_optionProductId) == id)
        setUpOptionImage(path);
}

/// A spinner as long as the icon is on its way.
void NewMachineSpineView::setUpOptionImage(const char* path)
{
    constexpr float partOfSlot = 0.8f;
    Node* const slot = getOptionArea();
    if (!slot)
        return;
    // Picture and spinner both go first, as this runs twice for an icon that has to be downloaded:
    // once without a path, which puts up the spinner, and again with the file.
    slot->removeChildByTag(pictureTag);
    FX::delWaittingAnimation(slot);
    if (!path || !*path)
    {
        FX::addWaittingAnimation(slot, 0, 0);
        return;
    }
    Sprite* const icon = createIcon(path);
    // A width of 0 would make the division below meaningless.
    if (!icon || icon->getContentSize().width <= 0)
        return;
    // Fits the icon to the width of the slot: a slot 100 wide and an icon 200 wide give 0.4 at an
    // item scale of 1, so the icon covers 80.
    icon->setScale(slot->getContentSize().width / icon->getContentSize().width * getItemScale(m_itemId) * partOfSlot);
    icon->setPosition(middleOf(*slot));
    slot->addChild(icon, 0, pictureTag);
}

void NewMachineSpineView::addPicture(Node* slot, const std::string& frame)
{
    Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
    picture->setPosition(middleOf(*slot));
    picture->setScale(1 / getAdjustedScale());
    slot->addChild(picture, 0, pictureTag);
}

void NewMachineSpineView::updateInput(int input, const std::vector<int>& materials, bool showRefill)
{
    Node* const slot = getInputSlot(input);
    if (m_isLifted || !slot)
        return;
    // Several pictures on an input share one tag, so removal is repeated until none is left.
    while (slot->childByTag(pictureTag))
        slot->removeChildByTag(pictureTag);
    const int shown = std::min(static_cast<int>(materials.size()), places);
    // A slot with a tag other than 0 shows only the last picture. With three materials, and room
    // for them, tag 0 adds pictures 0, 1 and 2, any other tag only picture 2. Without materials
    // the loop does not run.
    for (int i = slot->getTag() != 0 ? std::max(0, shown - 1) : 0; i < shown; ++i)
        addPicture(slot, m_id + "_input" + std::to_string(input) + "_" +
                             std::to_string(materials[static_cast<size_t>(i)]) + "_" + std::to_string(i) + ".png");
    if (shown > 0 && showRefill && m_controller->getShowRefillBar())
        m_refillBar->showRefileProgressBar();
    notifyObservers(NewMachineEvent::Input0Shown + input);
}

void NewMachineSpineView::updateOutput(const std::vector<int>& products)
{
    if (m_isLifted)
        return;
    // The full count, which may exceed the places drawn; playGotOutputEffectIfNeed relies on it.
    m_productCount = static_cast<int>(products.size());
    for (int place = 0; place < places; ++place)
    {
        Node* const slot = getOutputSlot(place);
        if (!slot)
            continue;
        // Cleared for places without a product too, so goods that were taken disappear.
        slot->removeChildByTag(pictureTag);
        if (place < m_productCount)
            addPicture(slot, m_id + "_output_" + std::to_string(products[static_cast<size_t>(place)]) + ".png");
    }
    notifyObservers(NewMachineEvent::OutputShown);
}

void NewMachineSpineView::updateAnimals(int count)
{
    constexpr int most = 5;
    // A count of 2 shows animals 0 and 1 and hides the other three. With 0 the loop does not run
    // and the slots stay as they are.
    for (int animal = 0; count > 0 && animal < most; ++animal)
        if (Node* const slot = getSlot(m_id + "animal" + std::to_string(animal) + "Area"))
            slot->setVisible(animal < count);
}

void NewMachineSpineView::setEnableInputOutput(bool enabled)
{
    // Hiding a slot hides the goods on it as well, since they are its children. Missing slots are
    // in the list as null and skipped below.
    std::vector<Node*> slots{getOptionArea(), getSlot(m_id + "_output_ground")};
    for (int place = 0; place < places; ++place)
        slots.insert(slots.end(), {getInputSlot(place), getOutputSlot(place)});
    for (Node* const slot : slots)
        if (slot)
            slot->setVisible(enabled);

    // The sign, baskets and tray below the goods are pictures of the skeleton itself.
    if (!m_skeleton)
        return;
    std::vector<std::string> pictures{m_id + "_optionArea", m_id + "_output_ground"};
    for (int place = 0; place < places; ++place)
        pictures.push_back(m_id + "_input" + std::to_string(place) + "Area");
    for (const std::string& picture : pictures)
        m_skeleton->setOpacity(picture, enabled ? 255 : 0);
}

// Animations

void NewMachineSpineView::play(const char* animation, bool loop)
{
    m_skeleton->setAnimation(animation, loop);
}

void NewMachineSpineView::onAnimationComplete(const std::string& name)
{
    // These play once, so the machine has to go back to the loop that fits its state. "prepare"
    // needs no case, because startWorking queues "start" behind it.
    if (name.starts_with("saodong") || name == "upgrade")
        play(m_isWorking ? "start" : "idle", true);
    else if (name == "finish")
    {
        // The end is reported only after the finish animation has been seen in full.
        play("idle", true);
        finishWorkingInMovingMode();
    }
}

void NewMachineSpineView::playWorkingAnim()
{
    if (!m_isLifted)
        play("start", true);
}

void NewMachineSpineView::playSaodongAnimation()
{
    // The remainder plus 1 gives a number from 1 to the count: 7 with three animations picks
    // saodong2. The check for a count above 0 also prevents a division by zero.
    if (!m_isLifted && m_saodongCount > 0)
        play(("saodong" + std::to_string(engine::Random::next() % m_saodongCount + 1)).c_str(), false);
}

void NewMachineSpineView::playMoveUpAnimation()
{
    constexpr float seconds = 0.2f;
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    play("idle", false);
    // Stopping and resetting first keeps a second lift from adding its distance to a move that is
    // still running.
    m_skeleton->stopAllActions();
    m_skeleton->setPosition(0, 0);
    m_skeleton->runAction(engine::MoveBy::create(seconds, liftedPlace));
    if (m_ground)
        m_ground->setVisible(false);
    // From here on updates are ignored and work goes on without animations, until showGroundBg
    // clears the flag.
    m_isLifted = true;
}

void NewMachineSpineView::playMoveDownAnimation()
{
    constexpr float seconds = 0.2f;
    m_skeleton->stopAllActions();
    // Starts exactly at the lifted place, so the move ends at (0, 0) even if the way up was cut
    // short. The machine counts as lifted until the sequence reaches showGroundBg.
    m_skeleton->setPosition(liftedPlace);
    m_skeleton->runAction(
        engine::Sequence::create({engine::MoveBy::create(seconds, -liftedPlace),
                                  engine::CallFunction::create({this, &NewMachineSpineView::showGroundBg})}));
}

void NewMachineSpineView::showGroundBg()
{
    // Cleared before Refresh goes out, because the update methods that observers may call in
    // answer do nothing while it is set.
    m_isLifted = false;
    if (m_ground)
        m_ground->setVisible(true);
    // Asks the controller, as work may have begun while the machine was in the air. An end that is
    // still to be reported counts as not working.
    m_isWorking = m_controller->getWorkingMaterialID() > 0 && !m_isFinishPending;
    play(m_isWorking ? "start" : "idle", true);
    notifyObservers(NewMachineEvent::Refresh);
    // Reports an end of work that is still waiting; without one this does nothing.
    finishWorkingInMovingMode();
}

void NewMachineSpineView::prePlayConstructionAnimation()
{
    constexpr float seconds = 0.5f;
    // The construction animation is handed over as the callback of the camera move, to follow when
    // the machine is in view.
    sceneMoveToNode(this, 0.5f, 0.5f, seconds, 0, {this, &NewMachineSpineView::playConstructionAnimation});
}

void NewMachineSpineView::playConstructionAnimation()
{
    getApp()->getAudioService()->playEffect("buildMachine.mp3");
    // Plays once; onAnimationComplete then returns to the idle or working loop.
    play("upgrade", false);
    SkeletonAnimation* const light = loadSpineFx("upgrade_fx");
    if (!light)
        return;
    if (const Node* const slot = getSlot("upgrade_fx"))
        light->setPosition(convertToNodeSpace(slot->convertToWorldSpace({})));
    addChild(light, 1, effectTag);
    // The light takes itself away after one run. The listener is set before the animation starts,
    // so the end cannot be missed.
    light->setCompleteListener([light](engine::TrackEntry*) { light->removeFromParent(); });
    light->setAnimation(1, "upgrade", false);
}

// Work

void NewMachineSpineView::startWorking(int, int seconds)
{
    m_isWorking = true;
    // Drops an end not yet reported, so that observers do not get WorkEndShown for the earlier
    // work after the new one has begun.
    m_isFinishPending = false;
    playStartSound(m_itemId, false);
    // The timer, not an animation, ends the work, so it also runs while the machine is lifted.
    scheduleOnce({this, &NewMachineSpineView::finishWorking}, static_cast<float>(seconds));
    if (!m_isLifted)
    {
        // Played once, with the "start" loop queued behind it. For a lifted machine showGroundBg
        // picks the loop on landing.
        play("prepare", false);
        m_skeleton->addAnimation("start", true);
    }
    notifyObservers(NewMachineEvent::WorkShown);
}

void NewMachineSpineView::finishWorking(float)
{
    // onWorkSpeedUp calls this directly too; a timer left running would end the work a second
    // time.
    unschedule({this, &NewMachineSpineView::finishWorking});
    if (!m_isPaused)
        playFinishSound(m_itemId);
    m_isWorking = false;
    // Set before the finish animation is tried, since both ways of reporting check it: the end of
    // "finish", or a call scheduled with no delay.
    m_isFinishPending = true;
    // Nothing will tell the end when nothing shows it.
    if (m_isLifted || !m_skeleton->setAnimation("finish", false))
        scheduleOnce({this, &NewMachineSpineView::finishWorkingInMovingMode}, 0);
}

void NewMachineSpineView::finishWorkingInMovingMode(float)
{
    // The flag is cleared before the observers hear of it, so a second call reports nothing, and
    // work that they start in answer keeps its own state.
    if (std::exchange(m_isFinishPending, false))
        notifyObservers(NewMachineEvent::WorkEndShown);
}

void NewMachineSpineView::onWorkSpeedUp(int seconds)
{
    // A positive value is the new time until the end. Otherwise the work ends now, but only if it
    // is running, so a late call cannot report an end twice.
    if (seconds > 0)
        scheduleOnce({this, &NewMachineSpineView::finishWorking}, static_cast<float>(seconds));
    else if (m_isWorking)
        finishWorking();
}

void NewMachineSpineView::quickFinishWorking()
{
    // Either kind of work may be running, so both timers are stopped.
    unschedule({this, &NewMachineSpineView::finishWorking});
    unschedule({this, &NewMachineSpineView::finishBatchWorking});
    m_isWorking = false;
    // Without the flag no WorkEndShown follows; observers get QuickFinishShown in its place.
    m_isFinishPending = false;
    play("idle", true);
    notifyObservers(NewMachineEvent::QuickFinishShown);
}

void NewMachineSpineView::startBatchWorking(int, int seconds)
{
    playStartSound(m_itemId, false);
    m_isWorking = true;
    // Batch work has a timer of its own and sends no events: its end only returns the picture to
    // idle.
    scheduleOnce({this, &NewMachineSpineView::finishBatchWorking}, static_cast<float>(seconds));
    play("start", true);
}

void NewMachineSpineView::finishBatchWorking(float)
{
    m_isWorking = false;
    play("idle", true);
}

// Mastery

void NewMachineSpineView::playGotOutputEffectIfNeed()
{
    // With all output places taken there is no effect.
    if (m_productCount >= places)
        return;
    const std::vector<float> stars = m_controller->getMasteryPercentOfAllLevels();
    // The first star below 1 is the one being filled, and its index also picks the output slot
    // where the effect begins: {1, 0.4, 0} gives slot 1. When all are full there is nothing to
    // show.
    const auto unfilled = std::find_if(stars.begin(), stars.end(), [](float star) { return star < 1; });
    if (unfilled == stars.end())
        return;
    const float height = m_skeleton->getBoundingBox().size.height / 2;
    showMastery(this, m_controller, m_levelPopup, getPosition() + Point(0, height),
                getOutputSlot(static_cast<int>(unfilled - stars.begin())));
}

void NewMachineSpineView::rotate()
{
    // A hidden popup is left alone.
    if (m_levelPopup && m_levelPopup->isVisible())
        m_levelPopup->refreshStars();
}

// Where things are

Point NewMachineSpineView::getMachineOptionScreenPosition()
{
    return getPlace(getOptionArea());
}

Point NewMachineSpineView::getMachineInputScreenPositon(int input)
{
    return getPlace(getInputSlot(input));
}

Point NewMachineSpineView::getMachineOutputScreenPosition()
{
    // The place of the ground below all products, not of a single one.
    return getPlace(getSlot(m_id + "_output_ground"));
}

std::vector<Point> NewMachineSpineView::getMachineOutputAreaScreenPos()
{
    std::vector<Point> positions;
    // Places without a slot are left out, so an index in the answer need not be the number of the
    // place: with slots 0 and 2 only, the second entry belongs to place 2.
    for (int place = 0; place < places; ++place)
        if (const Node* const slot = getOutputSlot(place))
            positions.push_back(slot->convertToWorldSpace({}));
    return positions;
}
