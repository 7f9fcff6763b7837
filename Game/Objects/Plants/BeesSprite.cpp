/*
 * Sends a swarm of three insects from a production house to the nearest ripe plant and back, and
 * starts production when they return with honey. A timed search picks and claims a plant; from
 * then on each animation ends in a callback that begins the next step. m_bComingBack turns the
 * same three steps at the house from outward to homeward, and m_bCarryingHoney decides whether a
 * flight ends in production or in a new search. The node changes its parent from house to map and
 * back. House and plant can vanish between steps, so both are weak pointers that are tested again
 * along the way.
 */
#include "Game/Objects/Plants/BeesSprite.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

using engine::CallFunction;
using engine::MoveBy;
using engine::MoveTo;
using engine::Point;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr float flightSpeed = 120; // points in a second
constexpr int flightZOrder = 51240000;
constexpr int overHouse = 15;
constexpr float searchInterval = 1;
constexpr size_t swarm = 3;
// Compared with remainingProcessingTimeInPercentage(): 100 means ripe here, although that name
// speaks of what remains.
constexpr int complete = 100;

/// In the house's space: where the insects rest, and where they gather outside before they leave.
struct HousePlaces
{
    Point rest;
    Point outside[swarm];
};
// An insect moves between rest and the outside place with its own index. The first bee of an
// unflipped hive goes from -25, 25 to -55, 25, which is 30 points to the left.
constexpr HousePlaces hive{{-25, 25}, {{-55, 25}, {-55, 55}, {-20, 55}}};
constexpr HousePlaces flippedHive{{35, 25}, {{60, 25}, {55, 55}, {20, 55}}};
constexpr HousePlaces butterflyHouse{{-15, 37}, {{-55, 25}, {-55, 55}, {-20, 55}}};
constexpr HousePlaces flippedButterflyHouse{{15, 42}, {{20, 20}, {55, 55}, {20, 55}}};
constexpr Point flippedHiveSecondRest{35, 30}; // on the way home

const HousePlaces& placesOf(bool butterflies, bool flipped)
{
    if (butterflies)
        return flipped ? flippedButterflyHouse : butterflyHouse;
    return flipped ? flippedHive : hive;
}

bool isTree(const Plant* plant)
{
    return plant->m_areaData->getType() == "trees";
}
}

BeesSprite::BeesSprite(MakerUI* maker) : m_pMaker(maker)
{
    if (!maker || !maker->m_areaData)
        return;
    AreaData* const record = maker->m_areaData;
    const engine::Array* const materials = record->get_all_rawMaterials();
    // A record with materials and a start time belongs to a house that is already producing, so
    // the insects begin as if their honey had been delivered.
    m_bCarryingHoney = materials && materials->count() > 0 && record->getStartTime() > 0;
    constexpr float firstSearch = 3;
    if (!record->isFloating_)
        searchIn(firstSearch);
}

BeesSprite::~BeesSprite()
{
    // Releases the plant; findFlower() would pass it over as long as the flag is set.
    if (m_pTarget)
        m_pTarget->m_bBeeTargeted = false;
}

// What the house tells its insects

void BeesSprite::resumeWork()
{
    if (!m_bCarryingHoney)
        return searchIn(searchInterval);
    m_bComingBack = false;
    if (m_pMaker)
        m_pMaker->startProduct();
}

void BeesSprite::setProductFinished()
{
    // If this stayed true, a flight that turned back without pollinating would still end in
    // startProduct(), see removeSprite3().
    m_bCarryingHoney = false;
    searchIn(searchInterval);
}

void BeesSprite::scheduleCancelStop()
{
    constexpr float soon = 0.01f;
    scheduleOnce({this, &BeesSprite::cancelStop}, soon);
}

void BeesSprite::cancelStop(float)
{
    // Has to be read before cancelAndStopWork() clears both flags. For a swarm on its way home
    // with honey, production starts now and m_bCarryingHoney is set again at the end, so the house
    // still counts as supplied.
    const bool bringsHoney = m_bComingBack && m_bCarryingHoney;
    if (bringsHoney)
    {
        m_bComingBack = false;
        if (m_pMaker)
            m_pMaker->startProduct();
    }
    cancelAndStopWork();
    if (bringsHoney)
        m_bCarryingHoney = true;
}

void BeesSprite::cancelAndStopWork()
{
    // Without insects there is no flight to end. A search that is already scheduled then stays,
    // and so does m_bCarryingHoney.
    if (m_pSprites.empty())
        return;
    for (const auto& insect : std::exchange(m_pSprites, {}))
        insect->removeFromParent();
    if (m_pMaker)
        moveTo(m_pMaker.get(), overHouse);
    stopAllActions();
    unschedule({this, &BeesSprite::checkForNextPollination});
    // Comes before the honey flag is cleared, since forgetTarget() reads that flag.
    forgetTarget();
    m_bCarryingHoney = false;
    m_bComingBack = false;
}

void BeesSprite::clearMakeUI()
{
    const bool isOnTheWay = getParent() && getParent() != m_pMaker.get();
    forgetTarget();
    m_pMaker = nullptr;
    if (!isOnTheWay)
        return;
    // Nobody waits for them any more. The house may go together with the whole map, so they leave in the next frame.
    stopAllActions();
    runAction(engine::RemoveSelf::create());
}

// The search

void BeesSprite::searchIn(float seconds)
{
    // checkForNextPollination() unschedules itself first, so a call here leads to one check and
    // not to a repeated one.
    schedule({this, &BeesSprite::checkForNextPollination}, seconds);
}

bool BeesSprite::canPollinate(const Plant* plant) const
{
    return QMUtils::isIdValidForPollination(plant->getId(), m_pMaker->m_areaData);
}

// Goes through the objects of the map and keeps the closest ripe plant that suits the house, is
// not yet pollinated and is not claimed by other insects. On equal distances the first one found
// stays: of 300, 200 and 200 points the second plant is returned. Null if none fits. Needs
// m_pMaker, which the caller tests.
Plant* BeesSprite::findFlower(GameMap* map) const
{
    constexpr Point besideCorner{25, 0};
    Plant* nearest = nullptr;
    float nearestDistance = 0;
    for (AreaBase* const object : map->getObjects())
    {
        auto* const plant = dynamic_cast<Plant*>(object);
        if (!plant || !plant->m_areaData || plant->m_bBeeTargeted || plant->isSlideHarvesting() ||
            plant->m_areaData->getPollinated() || !canPollinate(plant) ||
            plant->remainingProcessingTimeInPercentage() < complete)
            continue;
        const Point place = map->convertToScreen(plant->getPosAtLocalMap()) + besideCorner;
        const float distance = place.distance(m_pMaker->getPosition());
        if (nearest && distance >= nearestDistance)
            continue;
        nearest = plant;
        nearestDistance = distance;
    }
    return nearest;
}

void BeesSprite::checkForNextPollination(float)
{
    unschedule({this, &BeesSprite::checkForNextPollination});
    if (!m_pMaker)
        return;
    // Ends the search without a new one, as the timer is already off. It takes resumeWork() or
    // setProductFinished() to begin again.
    if (m_pMaker->getOwnerScene() != currentScene() || GlobalData::instance()->isFCVisit)
        return cancelAndStopWork();

    const MachineOutput* const tray = m_pMaker->getMachineOutput();
    const ::AnimationManager* const production = m_pMaker->getAnimationManager();
    constexpr int fullTray = 3;
    // These obstacles can pass, so the check is repeated a second later: a locked tile, three
    // products on the tray, a running production or a running skill.
    if (m_pMaker->isInLockedTile() || (tray && tray->getCurrentProductNum() >= fullTray) ||
        (production && production->isScheduled()) || SkillManager::sharedInstance()->isRunningSkill())
        return searchIn(searchInterval);

    GameMap* const map = mapOf(m_pMaker);
    Plant* const flower = map ? findFlower(map) : nullptr;
    if (!flower)
        return searchIn(searchInterval);
    m_pTarget = flower;
    // Claims the plant at once, so that the search of another house skips it.
    flower->m_bBeeTargeted = true;
    followTarget();
    startMoving();
}

void BeesSprite::followTarget()
{
    getApp()->getEventCenter()->sigObjectRemoved.connect(this, &BeesSprite::chosenCloverSignal);
}

void BeesSprite::forgetTarget()
{
    // When they carry honey, comeOutOfClover() has already released the plant.
    if (m_pTarget && !m_bCarryingHoney)
        m_pTarget->m_bBeeTargeted = false;
    m_pTarget = nullptr;
    getApp()->getEventCenter()->sigObjectRemoved.disconnect(this);
}

void BeesSprite::chosenCloverSignal(AreaBase* object)
{
    if (!m_pTarget || object != m_pTarget.get())
        return;
    m_pTarget = nullptr; // it may be half destroyed
    cancelAndStopWork();
    // cancelAndStopWork() returns early when no insects are out, which would leave the signal
    // connected.
    forgetTarget();
    if (!object->isToBeRemoved())
        return;
    resumeWork();
    object->setToBeRemoved(false);
}

bool BeesSprite::sanityCheckEdgeCase()
{
    // getPollinated() is left out on purpose of this test: pollinate() relies on it after the
    // plant has been pollinated. The steps at the plant ask for that themselves. The pointers come
    // first because canPollinate() reads the house.
    return m_pTarget && m_pMaker && m_pTarget->m_baseSprite && m_pTarget->m_areaData &&
           !m_pTarget->isSlideHarvesting() && canPollinate(m_pTarget.get()) &&
           m_pTarget->remainingProcessingTimeInPercentage() >= complete;
}

// Out of the house and into it

bool BeesSprite::hasButterflies() const
{
    return m_pMaker && m_pMaker->m_areaData->getKind() == "butterfly";
}

bool BeesSprite::isMakerFlipped() const
{
    return m_pMaker && m_pMaker->m_areaData->getFlipped() > 0;
}

Sprite* BeesSprite::createInsect() const
{
    constexpr float secondsPerPicture = 0.2f;
    engine::SpriteFrameCache* const cache = engine::SpriteFrameCache::instance();
    const std::string id = std::to_string(m_pMaker->getId());
    std::string names[] = {id + "_Beehive_01.png", id + "_Beehive_02.png"};
    if (hasButterflies())
    {
        names[0] = id + "_animate1.png";
        names[1] = id + "_animate2.png";
    }
    else if (!cache->frame(names[0]))
    {
        // Only the first picture is looked up to decide on the shared set, whose sheet
        // startMoving() has loaded before.
        names[0] = "reclaim_Beehive_01.png";
        names[1] = "reclaim_Beehive_02.png";
    }
    Sprite* const insect = getApp()->getTextureManager()->spriteWithFrameNameSafe(names[0].c_str());
    if (!insect)
        return nullptr;
    insect->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(insect));
    engine::Array* const frames = engine::Array::create();
    for (const std::string& name : names)
        if (engine::SpriteFrame* const frame = cache->frame(name))
            frames->addObject(frame);
    if (frames->count())
        insect->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerPicture)));
    return insect;
}

void BeesSprite::startMoving()
{
    getApp()->getTextureManager()->loadTextureSheet("reclaim.plist");
    m_pSprites.clear();
    setPosition(0, 0);
    while (m_pSprites.size() < swarm)
    {
        Sprite* const insect = createInsect();
        if (!insect)
            break;
        insect->setPosition(placesOf(hasButterflies(), isMakerFlipped()).rest);
        m_pSprites.emplace_back(insect);
    }
    if (isMakerFlipped())
        toggleFlipX();
    animateSprite1();
}

/// Outward, or home when they are coming back.
void BeesSprite::moveInsect(size_t index, Step next)
{
    if (index >= m_pSprites.size())
        return;
    Sprite* const insect = m_pSprites[index];
    const HousePlaces& places = placesOf(hasButterflies(), isMakerFlipped());
    CallFunction* const then = CallFunction::create({this, next});
    if (!m_bComingBack)
    {
        // The insect joins the node only when its turn comes; until then the reference in
        // m_pSprites keeps it alive.
        addChild(insect);
        insect->runAction(Sequence::create({MoveTo::create(m_fStepDuration, places.outside[index]), then}));
        return;
    }
    // The insect before this one has arrived and disappears inside. The last one is left to
    // removeSprite3().
    if (index > 0)
        m_pSprites[index - 1]->removeFromParent();
    const bool isSecondOfFlippedHive = index == 1 && isMakerFlipped() && !hasButterflies();
    const Point end = isSecondOfFlippedHive ? flippedHiveSecondRest : places.rest;
    insect->runAction(
        Sequence::create({engine::Parallel::create({MoveTo::create(m_fStepDuration, end),
                                                    engine::ScaleTo::create(m_fStepDuration, insect->getScaleY() / 2)}),
                          then}));
}

void BeesSprite::animateSprite1()
{
    // One insect moves at a time, so the three together take 1.5 seconds as butterflies and 2.25
    // as bees.
    m_fStepDuration = hasButterflies() ? 0.5f : 0.75f;
    moveInsect(0, &BeesSprite::animateSprite2);
}

void BeesSprite::animateSprite2()
{
    moveInsect(1, &BeesSprite::animateSprite3);
}

void BeesSprite::animateSprite3()
{
    moveInsect(2, m_bComingBack ? &BeesSprite::removeSprite3 : &BeesSprite::comeOutOfHive);
}

void BeesSprite::removeSprite3()
{
    for (const auto& insect : std::exchange(m_pSprites, {}))
        insect->removeFromParent();
    m_bComingBack = false;
    forgetTarget();
    // With honey no search is scheduled here; setProductFinished() does that once production is
    // over.
    if (!m_bCarryingHoney)
        searchIn(searchInterval);
    else if (m_pMaker)
        m_pMaker->startProduct();
}

// Over the map

bool BeesSprite::isAtHome()
{
    if (m_pMaker && m_pMaker->getOwnerScene() == controllers()->getSceneManager()->getCurrentWorkingScene())
        return true;
    cancelAndStopWork();
    return false;
}

/// They stay where the player sees them.
void BeesSprite::moveTo(Node* parent, int zOrder)
{
    // Leaving the old parent may drop the last reference to this node, so one is held until the
    // new parent has it.
    const engine::Ref<BeesSprite> kept(this);
    if (getParent() == parent)
        return;
    const Point world = getParent() ? getParent()->convertToWorldSpace(getPosition()) : Point();
    removeFromParent(false);
    setPosition(parent->convertToNodeSpace(world));
    parent->addChild(this, zOrder);
}

void BeesSprite::flyTo(const Point& destination, float distance, Step next)
{
    // The turn compares the destination with the present position, so it comes before the flight.
    // At 120 points a second, 360 points take 3 seconds.
    handleFlip(destination.x, getPositionX());
    runAction(
        Sequence::create({MoveTo::create(distance / flightSpeed, destination), CallFunction::create({this, next})}));
}

void BeesSprite::comeOutOfHive()
{
    if (!isAtHome())
        return;
    // The swarm is outside, but the plant is no longer worth the trip. With m_bComingBack set, the
    // same animateSprite1() chain runs homeward.
    if (!sanityCheckEdgeCase())
    {
        m_bComingBack = true;
        toggleFlipX();
        return animateSprite1();
    }
    // moveToClover() casts the parent to GameMap, so the change of parent has to come first.
    moveTo(mapOf(m_pMaker), flightZOrder);
    moveToClover();
}

void BeesSprite::moveToClover()
{
    if (!isAtHome())
        return;
    if (!m_pTarget)
        return cancelAndStopWork();
    // Where they hover relative to the plant, higher over a tree. A flipped house changes only x:
    // 30, 75 becomes -30, 75 over a tree, and 30, 15 becomes -45, 15 over other plants.
    Point above = isTree(m_pTarget.get()) ? Point{30, 75} : Point{30, 15};
    if (isMakerFlipped())
        above.x = isTree(m_pTarget.get()) ? -30 : -45;
    auto* const map = static_cast<GameMap*>(getParent());
    const Point destination = map->convertToScreen(m_pTarget->getPosAtLocalMap()) + above;
    flyTo(destination, destination.distance(getPosition()), &BeesSprite::addToCloverAndDance);
}

void BeesSprite::addToCloverAndDance()
{
    constexpr float seconds = 0.8f;
    constexpr Point up{0, 30};
    if (!isAtHome())
        return;
    if (!sanityCheckEdgeCase() || m_pTarget->m_areaData->getPollinated())
    {
        m_bComingBack = true;
        return moveBackToHive();
    }
    runAction(Sequence::create({MoveBy::create(seconds, up), MoveBy::create(seconds, -up),
                                CallFunction::create({this, &BeesSprite::comeOutOfClover})}));
}

void BeesSprite::comeOutOfClover()
{
    // Tested once more, because the dance lasts 1.6 seconds and the plant may change meanwhile.
    // The honey flag has to be set before the way home ends, where removeSprite3() reads it.
    if (sanityCheckEdgeCase() && !m_pTarget->m_areaData->getPollinated())
    {
        m_pTarget->pollinate(m_pMaker.get());
        m_pTarget->m_bBeeTargeted = false;
        m_bCarryingHoney = true;
    }
    m_bComingBack = true;
    moveBackToHive();
}

void BeesSprite::moveBackToHive()
{
    // A tree that was felled or stored meanwhile is gone without a word.
    const bool isLost = !m_pTarget || m_pTarget->isLaserEffecting() || m_pTarget->isToBeRemoved();
    // cancelAndStopWork() drops the honey too, so resumeWork() begins a new search and not
    // production.
    if (isLost || !m_pMaker)
    {
        cancelAndStopWork();
        return resumeWork();
    }
    pollinate();
    auto* const map = static_cast<GameMap*>(getParent());
    const float distance = map->convertToScreen(m_pMaker->getPosAtLocalMap()).distance(getPosition());
    flyTo(map->convertToNodeSpace(m_pMaker->convertToWorldSpace({})), distance, &BeesSprite::addBackToHive);
    // What they carry is the hive's, also when the plant goes now.
    getApp()->getEventCenter()->sigObjectRemoved.disconnect(this);
}

void BeesSprite::addBackToHive()
{
    if (!m_pMaker)
        return;
    moveTo(m_pMaker.get(), overHouse);
    // Brings the swarm to a known side, whatever the flight left: flipped, they look right,
    // towards the rest place of an unflipped house. A flipped house lies the other way and turns
    // them once more.
    if (!m_pSprites.empty() && !m_pSprites.front()->isFlipX())
        toggleFlipX();
    if (isMakerFlipped())
        toggleFlipX();
    animateSprite1();
}

void BeesSprite::pollinate()
{
    // Plant::pollinate() has already changed the plant in comeOutOfClover(); this only records it,
    // and only while the plant is in the pollinated state.
    if (!sanityCheckEdgeCase() || m_pTarget->isToBeRemoved() || m_pTarget->isLaserEffecting() ||
        m_pTarget->m_bHarvesting || m_pTarget->getCurrentState() != PlantStatePollinated)
        return;
    QMGameStateController::instance()->saveAction(
        m_pMaker->m_areaData, "objects", "pollinate",
        actionParameters({{"plant_oid", std::to_string(m_pTarget->getObjectId())}, {"scene", "1"}}), 0, 1, true);
}

void BeesSprite::toggleFlipX()
{
    for (const auto& insect : m_pSprites)
        insect->setFlipX(!insect->isFlipX());
}

/// The pictures look to the left.
void BeesSprite::handleFlip(float destinationX, float currentX)
{
    // Works from the side that startMoving() left them on. Going out from a flipped house they
    // already look right: for a plant on the right they are toggled twice and stay so, for one on
    // the left once, and look left.
    if (m_bComingBack || destinationX > currentX)
        toggleFlipX();
    if (isMakerFlipped())
        toggleFlipX();
}
