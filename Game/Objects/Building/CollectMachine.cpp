/*
 * Shows a machine that gains levels from materials while its limited time runs, or a surprise tree
 * whose taps and stage are left to a script. The constructor builds the picture, a plain sprite or
 * an animated layout. Entering the scene puts a row of stars on the map's top layer, outside the
 * machine's own nodes, so a timer moves them and this class hides and removes them. Materials go
 * from useMaterial to checkIfComplete, which raises the level, saves it and schedules the
 * animation of the new star.
 */
#include "Game/Objects/Building/CollectMachine.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int levelComplete = 1;
constexpr int starCount = 5;
constexpr int starLevel = -100;
constexpr int treeTag = 88888;
constexpr const char* filledStar = "panelui_image_star0.png";

float density()
{
    return engine::Director::instance()->getContentScaleFactor();
}

// The filled star becomes a child of the empty one, so it moves, scales, hides and goes away with
// it. Its position is in the empty star's own coordinates and needs no density factor.
Sprite* addFilledStar(Sprite* star)
{
    Sprite* const filled = getApp()->getTextureManager()->spriteWithFrameNameSafe(filledStar);
    const Size& size = star->getContentSize();
    filled->setPosition(size.width / 2, size.height / 2);
    star->addChild(filled);
    return filled;
}
}

CollectMachine::CollectMachine(AreaData* record) : AreaBase(record)
{
    if (!record)
        return;
    // A tree leaves here because setBaseSpriteWithCCBI does its own flipping and bobbing. Its
    // record's level is not touched.
    if (isSurpriseTree())
    {
        setBaseSpriteWithCCBI();
        return;
    }
    const std::string id = std::to_string(getId());
    placeBaseSprite(getApp()->getTextureManager()->spriteWithFileNameSafe(
        (QMUtils::getResourcePath() + "/" + id + "/" + id + ".png").c_str()));
    if (record->getFlipped() > 0)
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
    // A new one has no level yet, and would grow for nothing.
    record->setUpgradeLevel(getUpgradeLevel());
    startLevelUpUIAction();
    initBobbing();
}

CollectMachine::~CollectMachine()
{
    // The stars are children of the map's top layer and would stay there after the machine is
    // gone.
    removeLevelStars();
    // The animation manager may outlive this object, so it must not keep a pointer to it. A
    // delegate set by someone else is left alone.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
}

void CollectMachine::placeBaseSprite(Sprite* sprite)
{
    m_baseSprite = sprite;
    sprite->setScale(density());
    sprite->setPosition(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    addChild(sprite);
}

// A record with level 0 counts as level 1, so the star arithmetic below never starts under 1.
int CollectMachine::getUpgradeLevel() const
{
    return std::max(1, m_areaData->getUpgradeLevel());
}

// Surprise trees

bool CollectMachine::isSurpriseTree()
{
    // The leading :: picks the free function, which the member of the same name hides.
    return ::isSurpriseTree(getId());
}

void CollectMachine::setBaseSpriteWithCCBI()
{
    // The base sprite has no picture of its own. It carries the layout and takes over its size
    // further down.
    placeBaseSprite(Sprite::create());
    if (m_areaData->getFlipped() == 1)
    {
        // Both scale and position are mirrored, so an offset of 30 becomes -30 and the tree stays
        // on the matching side of its origin.
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
        m_baseSprite->setPositionX(-m_baseSprite->getPositionX());
    }
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string effects = QMUtils::getAvailableResourcePath("decorations_fx/decorations_fx.plist");
    if (!effects.empty())
        textures->loadTextureSheetToTexSet(effects.c_str());
    textures->loadTextureSheetToTexSet("reclaim.plist");
    const std::string id = std::to_string(getId());
    const std::string path = QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/" + id;
    // The sheets come before the layout, which looks for its frames among them.
    textures->loadTextureSheetToTexSet((path + ".plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    if (layout.root && layout.animations)
    {
        m_animations = layout.animations;
        m_animations->setDelegate(this);
        // The sprite takes the layout's size, since stars and touches are measured by the base
        // sprite. If the layout fails to load, m_animations stays null and playAnim does nothing.
        const Size& size = layout.root->getContentSize();
        layout.root->setPosition(size.width / 2, size.height / 2);
        m_baseSprite->setContentSize(size);
        m_baseSprite->addChild(layout.root, 0, treeTag);
    }
    initBobbing();
}

void CollectMachine::playAnim(const char* name)
{
    // A script may ask for a name the layout lacks; the running animation then goes on.
    if (m_animations && GameUtil::containsTimeline(m_animations, name))
        m_animations->runAnimationsForSequenceNamed(name);
}

// The stars over a machine tell its level while its time runs.

void CollectMachine::startAdjustLevelStarsPosition()
{
    constexpr float interval = 0.01f;
    GameMap* const map = mapOf(this);
    Node* const top = map ? map->getTopLayer() : nullptr;
    // Stars that are already there forbid a second row. Without a map there is no layer to put
    // them on, and without time left there is no level to show.
    if (!m_levelStars.empty() || !m_baseSprite || !top || !isLimitedTimeItem() ||
        remainingProcessingTimeForLimitedDuration() <= 0)
        return;
    for (int i = 0; i < starCount; ++i)
    {
        Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_image_star1.png");
        star->setScale(density());
        // Level 1 has no filled star and level 3 has the first two. All five are filled from level
        // 6 on.
        if (i < getUpgradeLevel() - 1)
            addFilledStar(star);
        top->addChild(star, starLevel);
        m_levelStars.emplace_back(star);
    }
    // The stars don't move with the machine by themselves, so their place is worked out again at
    // every tick.
    schedule({this, &CollectMachine::adjustLevelStarsPosition}, interval);
}

void CollectMachine::adjustLevelStarsPosition(float)
{
    constexpr Point anchor{0.5f, 0.1f};
    constexpr float gap = 1.05f;
    // Nothing is moved while the machine belongs to a scene other than the current one.
    if (m_levelStars.empty() || !m_baseSprite || getOwnerScene() != currentScene())
        return;
    const Node* const top = m_levelStars.front()->getParent();
    if (!top)
        return;
    const Size& size = m_baseSprite->getContentSize();
    // The way from the machine to the top layer leads through world coordinates, as the two are
    // different branches of the scene. In a sprite of 200 by 100 the point is (100, 10), low in
    // the middle.
    const Point middle =
        top->convertToNodeSpace(m_baseSprite->convertToWorldSpace({anchor.x * size.width, anchor.y * size.height}));
    for (int i = 0; i < static_cast<int>(m_levelStars.size()); ++i)
    {
        Sprite* const star = m_levelStars[static_cast<size_t>(i)];
        const float step = star->getContentSize().width * star->getScaleX() * gap;
        // starCount / 2 is 2 in whole numbers, so the five stars stand at -2 to 2 steps around the
        // middle. A star 40 wide at scale 2 gives a step of 84, and the outer ones are 168 away.
        star->setPosition(middle.x + static_cast<float>(i - starCount / 2) * step, middle.y);
    }
}

// May be called repeatedly or without stars. The timer is stopped first, and clearing the list
// lets startAdjustLevelStarsPosition build a new row later.
void CollectMachine::removeLevelStars()
{
    unschedule({this, &CollectMachine::adjustLevelStarsPosition});
    for (const auto& star : m_levelStars)
        star->removeFromParent();
    m_levelStars.clear();
}

// The stars aren't children of the machine, so they have to be told separately, here and in
// setHide.
void CollectMachine::setVisible(bool visible)
{
    AreaBase::setVisible(visible);
    for (const auto& star : m_levelStars)
        star->setVisible(visible);
}

void CollectMachine::setHide(bool hide)
{
    AreaBase::setHide(hide);
    for (const auto& star : m_levelStars)
        star->setHide(hide);
    if (m_animations)
        m_animations->setFakeMode(hide);
}

void CollectMachine::limitedDurationItemTimeUp()
{
    removeLevelStars();
    removeLimitedDurationItemStatusUI();
}

void CollectMachine::onEnter()
{
    AreaBase::onEnter();
    startAdjustLevelStarsPosition();
    if (isSurpriseTree())
        tellSurpriseTree("surprise_tree_enter", {engine::LuaValue(this, "CollectMachine")});
}

void CollectMachine::onExit()
{
    // Removal works through the references in m_levelStars and needs no map, so it can come after
    // the base class has left the scene.
    AreaBase::onExit();
    removeLevelStars();
}

// Upgrades

int CollectMachine::canUseMaterial(int itemId)
{
    // 0 means that nothing can be used: on a locked tile, for a machine without limited time, or
    // once that time is up.
    return isInLockedTile() || !isLimitedTimeItem() || remainingProcessingTimeForLimitedDuration() <= 0
               ? 0
               : AreaBase::canUseMaterial(itemId);
}

void CollectMachine::useMaterial(int itemId, int count)
{
    addMaterial(*m_areaData, itemId, count);
    checkIfComplete();
}

bool CollectMachine::checkIfComplete()
{
    if (!AreaBase::checkIfComplete())
        return false;
    // The level is raised before the record is handed to saveFinishedLevel, which therefore sees
    // the new one.
    performCustomActions(levelComplete);
    saveFinishedLevel(m_areaData);
    return true;
}

void CollectMachine::performCustomActions(int action)
{
    constexpr float delay = 0.5f;
    if (action != levelComplete)
        return;
    // The materials belonged to the level just finished. If they stayed, they would count towards
    // the next one.
    m_areaData->forgetObtainedMaterials();
    m_areaData->setUpgradeLevel(getUpgradeLevel() + 1);
    // The record changes at once, and only the picture waits half a second.
    scheduleOnce({this, &CollectMachine::playLevelUpAnimation}, delay);
    startLevelUpUIAction();
}

void CollectMachine::playLevelUpAnimation(float)
{
    const int level = getUpgradeLevel();
    // Keeps level - 2 from going below zero, which as a size_t would be a huge index.
    if (level < 2)
        return;
    // Reaching level 2 fills star 0, and level 6 fills star 4. Level 7 gives index 5, which has no
    // star, so just the animation at the end is shown. The same goes for a machine whose row has
    // been removed.
    if (const size_t star = static_cast<size_t>(level - 2); star < m_levelStars.size())
    {
        Sprite* const filled = addFilledStar(m_levelStars[star]);
        filled->setScale(0.8f);
        filled->runAction(
            engine::Sequence::create({engine::Ease::create(engine::ScaleTo::create(0.3f, 1.5f), engine::Curve::In, 2),
                                      engine::Delay::create(0.1f),
                                      engine::Ease::create(engine::ScaleTo::create(0.05f, 1), engine::Curve::In, 5)}));
    }
    GameUtil::showStarAnimation(this);
}

// Taps

bool CollectMachine::isTouched(engine::Touch* touch)
{
    return isTouched(touch->getLocation());
}

/// A surprise tree also by the part of its picture that shows its stage.
bool CollectMachine::isTouched(const Point& point)
{
    if (AreaBase::isTouched(point))
        return true;
    const Node* const tree = m_baseSprite ? m_baseSprite->childByTag(treeTag) : nullptr;
    if (!tree || !isSurpriseTree())
        return false;
    // The script answers with the number of the current stage, which is also the tag of that
    // stage's picture in the layout. No answer counts as 0, and below 1 there is no picture to
    // hit.
    const CLuaHelper::Values answer = tellSurpriseTree("surprise_tree_stage", {}, 1);
    const int stage = answer.empty() ? 0 : CLuaHelper::getIntValue(answer.front());
    const Node* const picture = stage < 1 ? nullptr : tree->childByTag(stage);
    if (!picture)
        return false;
    const Size& size = picture->getContentSize();
    const Point anchor = picture->getAnchorPointInPoints();
    // Sizes and anchor are divided by the density before comparing. At density 2, a picture of 200
    // by 100 with its anchor at (100, 50) is tested as 100 by 50, with the point shifted by (50,
    // 25).
    const Point place = picture->convertToNodeSpace(point) + Point(anchor.x / density(), anchor.y / density());
    return engine::Rect(0, 0, size.width / density(), size.height / density()).contains(place);
}

bool CollectMachine::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    touchMoved = false;
    GameMap* const map = mapOf(this);
    // The map's flag lets one object claim a touch. Whoever finds it set stays out, and it is set
    // here only after the machine was really hit.
    if (!AreaBase::ccTouchBegan(touch, event) || !map || map->isAreaBaseHandledTouch() || !isTouched(touch))
        return false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void CollectMachine::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void CollectMachine::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // The script or the map may let go of the machine during the tap, yet the base class is still
    // called at the end. This reference keeps it alive until then.
    const engine::Ref<CollectMachine> self(this);
    GameMap* const map = mapOf(this);
    if (map && !touchMoved && isTouched(touch))
    {
        const bool isNormal = map->getState() == GameMapState_normal;
        // On the player's own farm the script handles a tree's tap alone: the map selects nothing
        // and the base class isn't called.
        if (isNormal && GlobalData::instance()->isMyFarm() && isSurpriseTree())
        {
            tellSurpriseTree("surprise_tree_touched", {engine::LuaValue(this, "CollectMachine")});
            return;
        }
        if (GlobalData::instance()->isNeighbor())
            return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
        if (isNormal)
            machineTapped();
        // Reached in any map state, so outside the normal one a tap selects the machine without
        // opening anything.
        map->onMapObjSelected(this);
    }
    AreaBase::ccTouchEnded(touch, event);
}

void CollectMachine::machineTapped()
{
    if (isLimitedTimeItem())
    {
        // While time is left its own layer opens. Afterwards the trade layer opens if the machine
        // has collections, and otherwise the tap shows just the name.
        if (remainingProcessingTimeForLimitedDuration() > 0)
            return GameScene::sharedInstance()->showCollectMachineLayer(getId(), 0);
        const CollectMachineData* const machine = controllers()->getCollectController()->getCollectMachineData(getId());
        if (machine && machine->getCollectionCount() > 0)
            return GameScene::sharedInstance()->showCollectOpTradeLayer(getId());
    }
    showTextAnimation(m_areaData->getName().c_str(), false, false);
}

// Registered during static initialisation, so scripts can create a machine from a record and play
// a tree's animations by name.
static const auto binding = engine::ScriptClass<CollectMachine, AreaBase>("Game", "CollectMachine")
                                .constructor<AreaData*>()
                                .method("playAnim", &CollectMachine::playAnim);
