/*
 * Runs the game of landing a hooked fish, whose shadow jumps about while taps wear down its
 * stamina. Touches start the game, hit the fish and leave at the end. draw advances stamina,
 * movement and the line in each frame. play shows a word and blocks taps; when its animation ends,
 * completedAnimationSequenceNamed allows taps again or finishes the game. In the tutorial taps and
 * random jumps are off, and updateFishJumpStatusForGuide moves the fish instead.
 */
#include "Game/Fishing/Scene/CFishingCatchFishLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/NotificationCenter.h"
#include "Engine/Input/Touches.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Primitives.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishJump.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

/// How the shadow of a group of species looks and moves.
struct CFishingCatchFishLayer::Species
{
    const char* type;
    const char* layout;
    bool facesItsWay; ///< the others hang on the line and wag
    float turn;       ///< degrees from the picture's own direction
    Point anchor;

    static const Species all[];
    /// Those of an unknown type look like fish.
    static const Species* find(std::string_view type);
};

// The hanging species turn about an anchor inside their picture, the others about its corner.
const CFishingCatchFishLayer::Species CFishingCatchFishLayer::Species::all[] = {
    {"fish", "shadowfish.ccbi", true, 50, {0, 0}},
    {"shellfish", "shadowshellfish.ccbi", false, 120, {0.3f, 0.9f}},
    {"shrimps", "shadowshrimps.ccbi", true, 150, {0, 0}},
    {"crabs", "shadowcrab.ccbi", true, 80, {0, 0}},
    {"marine_life", "shadowmarinelife.ccbi", false, 80, {0.7f, 0.855f}},
    {"marine_flora", "shadowmarineflora.ccbi", true, 50, {0, 0}},
    {"special", "shadowspecial.ccbi", false, 85, {0.6f, 0.85f}}};

const CFishingCatchFishLayer::Species* CFishingCatchFishLayer::Species::find(std::string_view type)
{
    for (const Species& species : all)
        if (type == species.type)
            return &species;
    // The first entry is the fish, so it has to stay in front.
    return all;
}

namespace
{
// Indexed by the result given to play. A tap passes the number of rings around the fish, so none
// gives "bad" and two give "good".
constexpr const char* sequences[] = {"bad", "cool", "good", "great", "perfect", "miss1", "get", "get1"};
constexpr const char* calmSequence = "Default Timeline";
constexpr int belowFish = -1;
constexpr int splashTag = 41154;
constexpr int waterTag = 41155;
constexpr float shadowScale = 0.5f;
constexpr float entranceTime = 1;
constexpr uint8_t opaque = 255;

// The inner methods use the cast unchecked, so the ways in, such as init, draw and the touches,
// test it first.
CFishingState* cast()
{
    return fishingContext().getFishingState();
}

bool isInTutorial()
{
    return CFishingGuideLayer::isInFishGuide();
}

/// From minus a half to a half of the width.
float drawAround(float width)
{
    // At least 1, because a remainder by zero is undefined. With a draw that is not negative, a
    // width of 100 gives -50 to 49.
    const int range = std::max(1, static_cast<int>(width));
    return static_cast<float>(engine::Random::next() % range - range / 2);
}

/// What a jump needs of the species' strength. One without any moves as the weakest.
float getJumpPower()
{
    // The lower limit of 1 also protects the divisions by this value when durations are worked
    // out.
    return static_cast<float>(std::max(1, cast()->getFish()->getConfig()->getJumpPower()));
}
}

// Timelines

bool CFishingCatchFishLayer::Timeline::isRunning(const char* sequence) const
{
    return animations && animations->getRunningSequence() == sequence;
}

void CFishingCatchFishLayer::Timeline::run(const char* sequence) const
{
    if (animations)
        animations->runAnimationsForSequenceNamed(sequence);
}

// Without its layout the timeline has a null root, which the callers test.
CFishingCatchFishLayer::Timeline CFishingCatchFishLayer::load(const char* layout)
{
    Timeline timeline;
    engine::AnimationManager* animations = nullptr;
    timeline.root = getApp()->getLayoutManager()->loadCCBILayout(fishingFile(layout), nullptr, &animations);
    timeline.animations = animations;
    return timeline;
}

// Building

CFishingCatchFishLayer* CFishingCatchFishLayer::create()
{
    return engine::make<CFishingCatchFishLayer>();
}

CFishingCatchFishLayer::CFishingCatchFishLayer() = default;

CFishingCatchFishLayer::~CFishingCatchFishLayer()
{
    if (m_words.animations)
        m_words.animations->setDelegate(nullptr);
    fishing().unloadFishWordRes();
}

bool CFishingCatchFishLayer::init()
{
    if (!Layer::init() || !cast() || !cast()->getFish())
        return false;
    m_centre = {getWindow().width / 2, getWindow().height / 2};
    fishing().loadFishWordRes();
    for (const char* const sheet :
         {"fishing.plist", "fishWord.plist", "shadowFish.plist", "fishingloading.plist", "fish_blackFish.plist"})
        getApp()->getTextureManager()->loadTextureSheet(fishingFile(sheet));

    const CFishConfig& fish = *cast()->getFish()->getConfig();
    m_fullStamina = fish.getStamina();
    // Halved in whole numbers, so 75 gives 37. From here taps pull it down to 0, where the fish is
    // caught, and growth lifts it to the full value, where the fish escapes.
    m_stamina = static_cast<float>(m_fullStamina / 2);
    m_staminaGrowth = fish.getStaminaIncrementPerSecond();
    addRings();
    if (!addShadow(fish.getFishType()))
        return false;
    addSplash();

    m_words = load("fish word.ccbi");
    if (!m_words.root)
        return false;
    addChild(m_words.root, 1);
    m_words.animations->setDelegate(this);
    if (!isInTutorial() && GameScene::sharedInstance())
    {
        // The tip is added to the farm's scene, not to this layer, so start and onExit have to
        // take it away themselves.
        constexpr float untilItIsTakenAway = 6000000;
        m_tip = TipUiUtils::getTip(localized("fishing_tap_to_begin"), 0, untilItIsTakenAway);
        if (m_tip)
        {
            m_tip->setTouchRemove(false);
            GameScene::sharedInstance()->addChild(m_tip.get(), BIGGER_ZORDER);
        }
    }
    // Takes as long as the shadow's entrance, so the game becomes ready when the shadow has
    // arrived.
    scheduleOnce({this, &CFishingCatchFishLayer::onReady}, entranceTime);
    return true;
}

// Area 0 gives only the strength of a tap outside all rings. Area i gives strength and picture of
// the ring kept at m_rings[i - 1], which makes the number of rings around the fish the index into
// m_powers.
void CFishingCatchFishLayer::addRings()
{
    constexpr float designWidth = 480;
    CFishingRod* const rod = cast()->getFishingRod();
    if (!rod)
        return;
    const std::vector<FishingArea>& areas = rod->getFishingAreaList();
    for (size_t i = 0; i < std::min(areas.size(), m_powers.size()); ++i)
    {
        m_powers[i] = areas[i].power;
        if (i == 0)
            continue; // beside all rings
        Sprite* const ring = makeSprite(("fish_panel_cr" + std::to_string(i) + ".png").c_str());
        ring->setPosition(m_centre);
        // An area's size is a width in a design of 480 points. Size 120 in a window of 960 makes a
        // ring 120 * 960 / 480 = 240 wide, whatever the width of its picture.
        ring->setScale(static_cast<float>(areas[i].size) / ring->getContentSize().width * getWindow().width /
                       designWidth);
        ring->setVisible(false);
        addChild(ring, belowFish);
        m_rings.emplace_back(ring);
    }
}

bool CFishingCatchFishLayer::addShadow(const std::string& type)
{
    constexpr float depth = 50; ///< from which it rises
    constexpr float farScale = 0.35f;
    constexpr int halfVisible = 127;
    m_species = Species::find(type);
    const float usual = engine::LayoutReader::getResolutionScale();
    // The scale applies to all layouts that are read, so the usual one is put back before the
    // check that may leave the method.
    engine::LayoutReader::setResolutionScale(engine::Director::instance()->getContentScaleFactor());
    m_shadow = load(m_species->layout);
    engine::LayoutReader::setResolutionScale(usual);
    if (!m_shadow.root)
        return false;
    // The holder does the rising, so the shadow's own position is the centre from the start and
    // stays free for the jumps.
    Node* const holder = Node::create();
    holder->setPosition(0, -adjusted(depth));
    holder->runAction(engine::MoveTo::create(entranceTime, {0, 0}));
    addChild(holder);

    Node* const shadow = m_shadow.root;
    shadow->setAnchorPoint(m_species->anchor);
    shadow->setPosition(m_centre);
    shadow->setScale(farScale);
    shadow->runAction(engine::ScaleTo::create(entranceTime, shadowScale));
    FX::setRecursiveOpacity(shadow, halfVisible);
    holder->addChild(shadow);
    return true;
}

void CFishingCatchFishLayer::addSplash()
{
    constexpr int frameLimit = 5;
    constexpr float secondsPerFrame = 0.15f;
    // Without frames there is no splash, which is why onReady looks for it by tag and tests the
    // result.
    engine::Array* const frames = fishingFrames("fishing_water0_", frameLimit);
    if (frames->count() == 0)
        return;
    Sprite* const splash = Sprite::create();
    splash->setPosition(m_centre - Point(0, adjusted(13)));
    splash->setScale(shadowScale);
    splash->setVisible(false);
    splash->setOpacity(0);
    splash->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame)));
    splash->runAction(engine::FadeIn::create(1));
    addChild(splash, 0, splashTag);
}

void CFishingCatchFishLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
    // The bars need the scene above this layer, which is why init cannot add them. The test keeps
    // a second entry from adding them twice.
    if (!m_barBack)
        addBars();
}

void CFishingCatchFishLayer::onExit()
{
    stopTouches(this);
    // It would stay over the farm when the player leaves before the first tap.
    if (m_tip)
        m_tip->removeFromParent();
    Layer::onExit();
}

/// The sea is drawn nearer during the catch; the bars keep their size in the scene.
void CFishingCatchFishLayer::addBars()
{
    constexpr Point anchor = {0, 0.3f};
    // The parent is the sea that finish scales back. The bars go one level higher, outside its
    // scale.
    Node* const scene = getParent() ? getParent()->getParent() : nullptr;
    if (!scene)
        return;
    m_barBack = makeSprite("fish_panel_pg0.png");
    const Size& size = m_barBack->getContentSize();
    const Point place = {(getWindow().width - size.width) / 2, getWindow().height - size.height};
    m_bar = engine::ProgressTimer::create(makeSprite("fish_panel_pg1.png"));
    m_bar->setType(engine::ProgressTimer::Type::Bar);
    // With the two settings the bar fills from the left and along its width alone.
    m_bar->setMidpoint({0, 0});
    m_bar->setBarChangeRate({1, 0});
    // Half, like the stamina at the beginning.
    m_bar->setPercentage(50);
    for (Node* const bar : {static_cast<Node*>(m_barBack.get()), static_cast<Node*>(m_bar.get())})
    {
        bar->setAnchorPoint(anchor);
        bar->setPosition(place);
        scene->addChild(bar);
    }
    m_rage = load("fishing_blackfish.ccbi");
    if (m_rage.root)
    {
        m_rage.root->setAnchorPoint({0, 0});
        m_rage.root->setPosition(getWindow().width / 2, place.y);
        scene->addChild(m_rage.root);
        m_rage.run(calmSequence);
    }
    setGearVisible(false);
}

void CFishingCatchFishLayer::setGearVisible(bool visible)
{
    // The bars are missing if the layer had no scene above it, so each is tested.
    for (Node* const node : {static_cast<Node*>(m_barBack.get()), static_cast<Node*>(m_bar.get()), m_rage.root.get()})
        if (node)
            node->setVisible(visible);
    for (const auto& ring : m_rings)
        ring->setVisible(visible);
}

// The course of the game

void CFishingCatchFishLayer::onReady(float)
{
    m_isReady = true;
    m_lastTick = QMUtils::getMilliCount();
    FX::setRecursiveOpacity(m_shadow.root, opaque);
    m_shadow.run("prepare");
    if (Node* const splash = childByTag(splashTag))
        splash->setVisible(true);
    Sprite* const water = makeSprite("fish_image_water_0.png");
    water->setAnchorPoint({0.5f, 1});
    water->setPosition(m_centre - Point(0, adjusted(3.5f)));
    water->setScale(0.7f);
    addChild(water, 0, waterTag);
}

// Reached by the first finger lifted after onReady, or by step 0 of the tutorial.
void CFishingCatchFishLayer::start()
{
    if (m_tip)
        m_tip->removeFromParent();
    m_shadow.run("start");
    setGearVisible(true);
    removeChildByTag(splashTag);
    removeChildByTag(waterTag);
    m_hasStarted = true;
    // Otherwise the wait for the first tap would count as part of the first step.
    m_lastTick = QMUtils::getMilliCount();
    const int patience = fishingContext().getFishCatchToleranceTime();
    // The time runs from the first tap. A patience of 0 or less means that the fish never rages.
    if (!isInTutorial() && patience > 0)
        scheduleOnce({this, &CFishingCatchFishLayer::startRaging}, static_cast<float>(patience));
}

void CFishingCatchFishLayer::startRaging(float)
{
    // The end of the game does not cancel the timer, so it can still fire while the last word is
    // showing.
    if (m_isFinished || m_hasRunAway)
        return;
    // Rage never slows the recovery: a fish that gains 8 a second keeps its 8 when the value for
    // rage is 5.
    m_staminaGrowth = std::max(m_staminaGrowth, fishingContext().getFishStaminaGrowthInRage());
    m_rage.run("start");
}

bool CFishingCatchFishLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Hits count when the finger comes down, while start waits until it is lifted. So the tap that
    // starts the game does not hit the fish as well.
    if (cast() && m_hasStarted && !m_isFinished && !m_isCatchingDisabled && !isInTutorial())
        tapFish();
    // Taken in every case, because ccTouchEnded also needs the touches that hit nothing.
    return true;
}

void CFishingCatchFishLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (m_isFinished)
        finish();
    else if (m_isReady && !m_hasStarted && !isInTutorial())
        start();
}

void CFishingCatchFishLayer::finish()
{
    constexpr float zoomTime = 1;
    // The bars belong to the scene and would stay there after this layer has gone.
    for (Node* const node : {static_cast<Node*>(m_barBack.get()), static_cast<Node*>(m_bar.get()), m_rage.root.get()})
        if (node)
            node->removeFromParent();
    if (auto* const sea = dynamic_cast<CFishingLayer*>(getParent()))
        sea->scaleToExitCatch();
    // Scheduled on the scene, since a timer of this layer would end with its removal.
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->scheduleOnce({scene, &CFishingScene::onFishingCompleted}, zoomTime);
    // Has to come last: getParent is needed above, and the layer may be destroyed here.
    removeFromParent();
}

// Frames

void CFishingCatchFishLayer::draw()
{
    Layer::draw();
    if (!m_isReady || !(m_hasStarted || isInTutorial()) || !cast() || !cast()->getFish())
        return;
    constexpr int longestStep = 1000; // while a call keeps the player away, the fish waits
    const int elapsed = std::min(QMUtils::getMilliSpan(m_lastTick), longestStep);
    m_lastTick = QMUtils::getMilliCount();
    if (!m_hasRunAway && !m_isFinished)
    {
        m_sinceJump += elapsed;
        // Every jump restarts this clock, also one caused by a tap, so the fish jumps by itself
        // only after it has been left alone for long enough.
        if (!isInTutorial() && m_sinceJump > m_untilJump)
            planJump();
        updateStamina(elapsed);
    }
    moveShadow(elapsed);
    drawLine();
}

void CFishingCatchFishLayer::updateStamina(int elapsed)
{
    const auto full = static_cast<float>(m_fullStamina);
    // At 0 or below the fish is beaten and must not recover while the word of the last tap still
    // plays. Otherwise a growth of 20 adds 20 * 16 / 1000 = 0.32 in a frame of 16 milliseconds.
    if (!isInTutorial() && m_stamina > 0 && m_stamina < full)
        m_stamina += static_cast<float>(elapsed * m_staminaGrowth) / 1000;
    updateBar();
    if (m_stamina >= full)
        escape();
}

void CFishingCatchFishLayer::updateBar()
{
    // At least 1, as it is a divisor below.
    const auto full = static_cast<float>(std::max(1, m_fullStamina));
    if (!m_bar)
        return;
    m_bar->setPercentage(m_stamina / full * 100);
    if (!m_rage.root)
        return;
    // A strong tap can take the stamina below 0; the clamp keeps the sign on the bar. With a full
    // value of 100, 75 puts it a quarter of the bar's width right of the middle, and 0 half a
    // width left.
    const auto shown = static_cast<float>(std::clamp(static_cast<int>(m_stamina), 0, m_fullStamina));
    m_rage.root->setPosition(getWindow().width / 2 + m_bar->getContentSize().width * ((shown - full / 2) / full),
                             m_bar->getPositionY());
}

void CFishingCatchFishLayer::escape()
{
    m_hasRunAway = true;
    cast()->setIsRunAway(true);
    // Length and angle of the line are fixed at this moment. Afterwards drawLine lets it swing on
    // its own while the fish swims away.
    const Point line = m_shadow.root->getPosition() - getLineTop();
    m_lineLength = line.length();
    // The angle is measured from the vertical: a line of 300 with the fish 150 to the right gives
    // asin(0.5), about 0.52.
    m_lineAngle = m_lineLength > 0 ? std::asin(line.x / m_lineLength) : 0;
    if (!m_words.isRunning(sequences[Missed]))
        play(Missed);
    m_isCatchingDisabled = true;
    if (!m_rage.isRunning(calmSequence))
        m_rage.run(calmSequence);
}

// A fish that has escaped keeps the direction of its last jump, a caught one is pulled out, and in
// play the shadow follows the current jump and rests at its target.
void CFishingCatchFishLayer::moveShadow(int elapsed)
{
    constexpr float escapeSpeed = 0.1f; ///< points a millisecond
    constexpr float lineSwing = 0.95f;  ///< of its angle is left after each frame
    constexpr float quarterTurn = 1.57f;
    Node& shadow = *m_shadow.root;
    if (m_hasRunAway)
    {
        // About a tenth of the angle is left after 45 frames, so the line soon hangs straight.
        m_lineAngle *= lineSwing;
        const Point way = m_jumpTarget - m_jumpStart;
        // Dividing by the length leaves only the direction: 16 milliseconds move the fish 1.6
        // points, however long the jump was. After a jump of no length it stays in place.
        if (const float length = way.length(); length > 0)
            shadow.setPosition(shadow.getPosition() + way * (escapeSpeed * static_cast<float>(elapsed) / length));
        return;
    }
    if (m_isFinished)
        return pullOut(elapsed);
    if (m_jumpElapsed >= m_jumpDuration)
        return;
    // The cap lets the last step hit the duration exactly. The test for the guide depends on this,
    // and so does arriving at the target.
    m_jumpElapsed = std::min(m_jumpElapsed + elapsed, m_jumpDuration);
    if (isInTutorial() && m_jumpElapsed == m_jumpDuration)
        tellGuide();
    // Strong fish shoot off, weak ones glide.
    const float progress = static_cast<float>(m_jumpElapsed) / static_cast<float>(m_jumpDuration);
    // The exponent falls as the power grows: 1 gives 1.145, 40 gives 0.365, and from 49 on it
    // stays at 0.2.
    const float liveliness = std::max(0.2f, getJumpPower() / -50 + 1.165f);
    // The quarter of a sine wave slows the arrival and ends at practically 1. After half the time
    // a fish of power 1 has covered about 65 percent of the way, one of power 40 about 94.
    const float part = std::max(0.0f, std::sin(std::pow(progress, liveliness) * quarterTurn));
    shadow.setPosition(m_jumpStart + (m_jumpTarget - m_jumpStart) * part);
    if (!m_species->facesItsWay)
        shadow.setRotation(m_wagStart + part * m_wagSpan);
}

void CFishingCatchFishLayer::pullOut(int elapsed)
{
    constexpr float pull = 0.002f; ///< part of the way, each millisecond
    Node& shadow = *m_shadow.root;
    const Point place = shadow.getPosition();
    const bool isBelowRod = std::abs(place.x - m_centre.x) <= 1;
    // The way out has two legs: first to the centre, until the shadow is within a point of the
    // rod's line sideways, then up to an aim above the window.
    const Point aim = isBelowRod ? getLineTop() + Point(0, 50) : m_centre;
    if (m_species->facesItsWay || isBelowRod)
        shadow.setRotation(directionOf(aim - place));
    // Each frame covers a share of what is left: 16 milliseconds take 0.032, or 3.2 of 100 points.
    // The limit of 1 keeps a long frame from overshooting.
    shadow.setPosition(place + (aim - place) * std::min(1.0f, pull * static_cast<float>(elapsed)));
    const float outOfSight = getWindow().height + 30;
    // Holds only in the frame that crosses the edge, so the guide is told once. The aim is 50
    // above the window and the edge 30, so the shadow does get across.
    if (isInTutorial() && place.y <= outOfSight && shadow.getPositionY() > outOfSight)
        scheduleOnce({this, &CFishingCatchFishLayer::tellGuide}, 0.1f);
}

void CFishingCatchFishLayer::drawLine() const
{
    // The shadow's position is relative to its holder, whose own offset has to be added.
    Point end = m_shadow.root->getPosition() + m_shadow.root->getParent()->getPosition();
    // With an angle of 0 the loose end hangs straight below the top of the line, at the length
    // kept by escape.
    if (m_hasRunAway)
        end = getLineTop() + Point(m_lineLength * std::sin(m_lineAngle), -m_lineLength * std::cos(m_lineAngle));
    constexpr float width = 1.8f;
    constexpr float softEdge = 0.5f;
    engine::Primitives::setColor(1, 1, 1, 0.4f);
    // The faint line is 2.8 wide and the one over it 1.8, which leaves half a point of soft edge
    // on either side.
    engine::Primitives::line(getLineTop(), end, width + 2 * softEdge);
    engine::Primitives::init();
    engine::Primitives::line(getLineTop(), end, width);
}

Point CFishingCatchFishLayer::getLineTop() const
{
    return {m_centre.x, getWindow().height};
}

// Taps

void CFishingCatchFishLayer::tapFish()
{
    fishing().tryCatchFish();
    const int rings = countRingsAroundFish();
    // A tap outside all rings takes the first entry, so its effect depends on the rod too.
    m_stamina -= static_cast<float>(m_powers[static_cast<size_t>(rings)]);
    // A win is only noted here. The catch is played when the animation of this tap's word reports
    // its end.
    if (m_stamina > 0)
        planJump();
    else
        cast()->setIsSuccess(true);
    play(rings);
}

/// The rings lie flat on the water, so they are lower than wide.
int CFishingCatchFishLayer::countRingsAroundFish() const
{
    constexpr float flatness = 0.6f;
    const Point fish = m_shadow.root->getPosition() - m_centre;
    // Tests an ellipse. With a half width of 100, a fish 60 to the side and 30 below gives
    // hypot(0.6, 0.5) = 0.78 and is inside; one 70 straight below gives 1.17 and is outside.
    const auto isInside = [&](int index)
    {
        const float width = getRingEdge(index) - m_centre.x;
        return std::hypot(fish.x / width, fish.y / (flatness * width)) < 1;
    };
    int count = 0;
    // Stops at the first ring that does not hold the fish, which relies on the rings getting
    // smaller with their index.
    while (count < static_cast<int>(m_rings.size()) && isInside(count))
        ++count;
    return count;
}

float CFishingCatchFishLayer::getRingEdge(int index) const
{
    const Sprite& ring = *m_rings[static_cast<size_t>(index)];
    return m_centre.x + ring.getContentSize().width / 2 * ring.getScale();
}

void CFishingCatchFishLayer::play(int result)
{
    // In the same order as the sequences at the top; the two lists have to be changed together.
    constexpr const char* sounds[] = {"fish_catch_miss.mp3",  "fish_catch_cool.mp3",    "fish_catch_good.mp3",
                                      "fish_catch_great.mp3", "fish_catch_perfect.mp3", "fish_failed.mp3",
                                      "fish_get.mp3",         "fish_catch_get1.mp3"};
    // Only enableCatching lifts this again, after the word and a short pause.
    m_isCatchingDisabled = true;
    // The word for a tap appears at the fish, the words for the end in the centre.
    m_words.root->setPosition(result <= Perfect ? m_shadow.root->getPosition() : m_centre);
    m_words.run(sequences[result]);
    fishing().playSoundEffect(sounds[result]);
    if (result == Missed)
        addTextBelowWord(localized("Fishing_play_fail"));
    else if (result == Caught)
        addTextBelowWord(localized("Fishing_tips_continue"));
}

void CFishingCatchFishLayer::addTextBelowWord(const char* text)
{
    constexpr int inFront = 2;
    // The layer is enlarged with its parent, so the box is made smaller to match: at a zoom of 2
    // in a window of 1000 it is 400 wide and covers 800.
    const float zoom = getParent() ? getParent()->getScale() : 1;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSpecialTextFont();
    font.size = static_cast<int>(adjusted(12));
    font.color = {255, 255, 255};
    engine::Label* const label =
        makeCaption(text, font, {0.8f * getWindow().width / zoom, 0.4f * getWindow().height / zoom});
    label->setPosition(m_words.root->getPosition() - Point(0, adjusted(55)));
    addStrip(*label);
    addChild(label, inFront);
}

void CFishingCatchFishLayer::completedAnimationSequenceNamed(const char* name)
{
    constexpr float pause = 0.5f;
    const std::string_view sequence = name;
    // These words end the game. The first one for a catch is followed by the second, which plays
    // nothing further.
    if (sequence == sequences[Missed] || sequence == sequences[Caught] || sequence == sequences[CaughtAgain])
    {
        m_isFinished = true;
        if (sequence == sequences[Caught])
            play(CaughtAgain);
    }
    else if (cast() && cast()->getIsSuccess())
    {
        // From now on draw pulls the fish out while the word for the catch plays, and lifting a
        // finger leaves the game.
        m_isFinished = true;
        play(Caught);
    }
    else
        scheduleOnce({this, &CFishingCatchFishLayer::enableCatching}, pause);
}

void CFishingCatchFishLayer::enableCatching(float)
{
    // A pause that began before the escape may end after it and must not allow taps again.
    m_isCatchingDisabled = m_hasRunAway;
}

// Jumps

void CFishingCatchFishLayer::planJump()
{
    constexpr float designWidth = 1024;
    constexpr float middlePart = 0.4f; ///< of the view, around its centre
    const CFishConfig& fish = *cast()->getFish()->getConfig();
    const auto shortest = static_cast<float>(fish.getJumpDistanceIntervalMin());
    const auto longest = static_cast<float>(fish.getJumpDistanceIntervalMax());
    const int distance = static_cast<int>(engine::Random::between(0, 1) * (longest - shortest) + shortest);
    // The distances are meant for a width of 1024: 200 becomes 100 in a window of 512.
    const auto length = static_cast<float>(
        std::max(1, static_cast<int>(getWindow().width * static_cast<float>(distance) / designWidth)));

    const float zoom = getParent() ? getParent()->getScaleX() : 1;
    // The enlarged sea shows less of itself: at a zoom of 2, a window of 1000 shows 500 points
    // around the centre.
    const Size seen = getWindow() / zoom;
    const engine::Rect view({m_centre.x - seen.width / 2, m_centre.y - seen.height / 2}, seen);
    const Point place = m_shadow.root->getPosition();
    const float angle = FishJump::chooseAngle(place, m_centre, view, length, engine::Random::between(0, 1));
    const Point anywhere = {std::cos(angle) * length, std::sin(angle) * length};

    // The farther out it is, the more it is drawn back to the middle.
    const float x = drawAround(middlePart * seen.width);
    const float y = drawAround(middlePart * seen.height);
    const Point back = m_centre + Point(x, y) - place;
    // With a zoom of 2 and a window of 1000, a spot 100 points away gives 2 * 100 / 1000 * 2 =
    // 0.4. The way is then 0.4 of the one back and 0.6 of the free one.
    const float pull = zoom * back.length() / getWindow().width * 2;
    const Point way = back * pull + anywhere * (1 - pull);
    const float wayLength = way.length();
    // The mixture decides only the direction; its length is set to the one drawn. If the two parts
    // cancel out, the free direction is used and nothing is divided by zero. The power acts as
    // points a second: 100 points at 50 take 2000 milliseconds.
    jumpTo(place + (wayLength > 0 ? way * (length / wayLength) : anywhere),
           static_cast<int>(length * 1000 / getJumpPower()));
}

void CFishingCatchFishLayer::jumpTo(const Point& target, int duration)
{
    // A tap can interrupt a jump, so the new one begins where the shadow is now, not at the old
    // target.
    m_jumpStart = m_shadow.root->getPosition();
    m_jumpTarget = target;
    // moveShadow divides by the duration, so it must not be 0.
    m_jumpDuration = std::max(1, duration);
    m_jumpElapsed = 0;
    if (m_species->facesItsWay)
        m_shadow.root->setRotation(directionOf(target - m_jumpStart));
    else
    {
        // What hangs on the line is turned towards its top at both ends of the jump, and
        // moveShadow blends between the two.
        m_wagStart = directionOf(getLineTop() - m_jumpStart);
        m_wagSpan = directionOf(getLineTop() - target) - m_wagStart;
    }
    drawNextJumpTime();
}

void CFishingCatchFishLayer::drawNextJumpTime()
{
    const CFishConfig& fish = *cast()->getFish()->getConfig();
    const auto shortest = static_cast<float>(fish.getJumpIntervalMinMS());
    const auto longest = static_cast<float>(fish.getJumpIntervalMaxMS());
    m_sinceJump = 0;
    // For an interval from 1000 to 3000, a draw of 0.25 gives 1500 milliseconds.
    m_untilJump = static_cast<int>(engine::Random::between(0, 1) * (longest - shortest) + shortest);
}

float CFishingCatchFishLayer::directionOf(const Point& way) const
{
    // Turns radians into degrees and reverses the sense: an angle of 1 gives about -57.3, and with
    // the 50 of a fish -7.3.
    constexpr float degrees = -180 / 3.14f;
    return FishJump::angleOf(way) * degrees + m_species->turn;
}

// The tutorial

void CFishingCatchFishLayer::tellGuide(float)
{
    // Each step of the guide is reported once; the next step clears the flag.
    if (m_hasToldGuide)
        return;
    m_hasToldGuide = true;
    engine::NotificationCenter::instance()->post("fishing guide step ready", this);
}

// Step 0 starts the game, 1 to 3 send the fish to set places, and 4 ends with a catch. Steps 1 to
// 3 need at least one ring to aim at.
void CFishingCatchFishLayer::updateFishJumpStatusForGuide(int step)
{
    if (!cast())
        return;
    m_hasToldGuide = false;
    if (step == 0)
    {
        m_shadow.root->setPosition(m_centre);
        tellGuide();
        return start();
    }
    if (step == 4)
    {
        // Sets directly what a winning tap and the end of its word would bring about, since taps
        // do nothing in the tutorial.
        m_isFinished = true;
        cast()->setIsSuccess(true);
        m_stamina = 0;
        updateBar();
        return play(Caught);
    }
    if (step < 0 || step > 4 || m_rings.empty())
        return;

    const Point place = m_shadow.root->getPosition();
    Point target = m_centre;
    if (step == 1)
    {
        m_shadow.root->setVisible(true);
        // Edges at 300 and 200 give 250, which is inside the first ring but outside the second.
        // With a single ring the target is a little inside its edge.
        const float x = m_rings.size() > 1 ? (getRingEdge(0) + getRingEdge(1)) / 2
                                           : getRingEdge(0) - getApp()->getGraphicsContext()->adjustedX(30);
        target = {x, m_centre.y - getApp()->getGraphicsContext()->adjustedY(5)};
    }
    else if (step == 2)
    {
        // Stands in for a hit: the stamina is halved and a word is played.
        m_stamina *= 0.5f;
        play(Cool);
        target = {getRingEdge(0), m_centre.y - 0.3f * m_rings.front()->getContentSize().height};
    }
    else
        m_stamina *= 1.5f;
    // Step 3 keeps the centre as its target. Only the way sideways sets the duration: 100 points
    // at a power of 50 take 600 milliseconds.
    jumpTo(target, static_cast<int>(std::abs(target.x - place.x) * 300 / getJumpPower()));
}

Point CFishingCatchFishLayer::getSliderPos()
{
    if (!m_bar)
        return {};
    const Size& size = m_bar->getContentSize();
    // Converted to world coordinates because the bar belongs to the scene and the fish to the
    // scaled sea, so both can be compared.
    return m_bar->convertToWorldSpace({size.width / 2, size.height / 2});
}

Point CFishingCatchFishLayer::getFishPos()
{
    // The position is relative to the holder, so the holder has to convert it.
    return m_shadow.root ? m_shadow.root->getParent()->convertToWorldSpace(m_shadow.root->getPosition()) : Point();
}

void CFishingCatchFishLayer::guideGoNext()
{
    // Does what lifting a finger does at the end, and nothing while the game is still on.
    if (m_isFinished)
        finish();
}
