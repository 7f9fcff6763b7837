/*
 * Decides whether a touch belongs to an object, answers it, and keeps the look of a tapped,
 * checked or clicked object. ccTouchBegan filters out touches and prepares a long press;
 * ccTouchEnded warns about a useless tool and runs the script's handler. lastTaped and
 * isSelectedForMove together decide about blinking and the select box, so one of them ending
 * doesn't clear what the other still needs. Marks and arrows are children found by tag, while the
 * move ring and tips hang in the hud. The click effect changes the picture's scale and anchor for
 * a moment and puts both back.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Logging.h"

#include <string_view>
#include <utility>
#include <vector>

using engine::CallFunction;
using engine::Node;
using engine::Point;
using engine::ScaleTo;
using engine::Touch;

namespace
{
constexpr engine::Color3B charmGiver{255, 246, 0};
constexpr int opaque = 255;

// Does nothing when the hud holds no ring, so the touch methods can call it for objects that
// aren't being moved.
void showMoveRing(AreaBase* object, bool show)
{
    Node* const hud = hudOf(object);
    if (Node* const ring = hud ? hud->childByTag(MapObjectTag::moveRing) : nullptr)
        ring->setVisible(show);
}

bool isAmong(const std::string& text, std::initializer_list<std::string_view> others)
{
    return std::find(others.begin(), others.end(), text) != others.end();
}

/// Where all children of a node are in the world, so that they stay there while the node changes below them.
class ChildrenInPlace
{
public:
    explicit ChildrenInPlace(Node* parent) : m_parent(parent)
    {
        for (engine::Object* const object : *parent->getChildren())
            if (auto* const child = dynamic_cast<Node*>(object))
                m_places.emplace_back(child, parent->convertToWorldSpace(child->getPosition()));
    }
    // Runs when the scope ends and converts the stored world points with the parent's new
    // transform. The change must therefore happen while this object lives.
    ~ChildrenInPlace()
    {
        for (const auto& [child, place] : m_places)
            child->setPosition(m_parent->convertToNodeSpace(place));
    }
    // A copy would put the children back a second time, possibly after a later change.
    ChildrenInPlace(const ChildrenInPlace&) = delete;
    ChildrenInPlace& operator=(const ChildrenInPlace&) = delete;

private:
    Node* m_parent;
    // The references keep the children alive until they have been put back.
    std::vector<std::pair<engine::Ref<Node>, Point>> m_places;
};
}

// What counts as a hit

bool AreaBase::isInBoundingBox(Touch* touch)
{
    return touch && isInBoundingBox(touch->getLocation());
}

bool AreaBase::isInBoundingBox(const Point& point)
{
    // The point is brought into the space in which the picture's box is given. This is a plain
    // rectangle, coarser than the outline that isTouched follows.
    if (m_baseSprite)
        return m_baseSprite->getBoundingBox().contains(convertToNodeSpaceAR(point));
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug,
                                                         "NULL pointer in AreaBase::isInBoundingBox, tag = %d", 1);
    return false;
}

bool AreaBase::isTouched(Touch* touch)
{
    return touch && isTouched(touch->getLocation());
}

bool AreaBase::isTouched(const Point& point)
{
    const Point local = convertToNodeSpaceAR(point);
    // The point must lie on the same side of all four edges; one exactly on an edge, with a result
    // of 0, still counts. The last round asks for vertex 4, which has to close the outline.
    for (int i = 0; i < 4; ++i)
        if (leftOrRight(getVertexToDraw(i), getVertexToDraw(i + 1), local) < 0)
            return false;
    return true;
}

bool AreaBase::isAreaBaseTouched(Touch* touch)
{
    return isAreaBaseTouched(touch->getLocation());
}

bool AreaBase::isAreaBaseTouched(const Point& point)
{
    return isTouched(point);
}

float AreaBase::leftOrRight(const Point& a, const Point& b, const Point& p)
{
    // Twice the signed area of the triangle a, b, p. For a = (0, 0), b = (10, 0) and p = (5, 3) it
    // is -30, for p = (5, -3) it is 30. With y pointing up, positive means right of the way from a
    // to b, so the vertices must run clockwise for isTouched.
    return (a.y - p.y) * (b.x - p.x) - (b.y - p.y) * (a.x - p.x);
}

// A touch

bool AreaBase::ccTouchBegan(Touch* touch, engine::Event*)
{
    if (!m_bInteractEnabled || getOwnerScene() != currentScene())
        return false;
    // Comes before the hit test, so a touch elsewhere takes the arrow away too.
    removeTouchArrow();
    GameMap* const map = mapOf(this);
    // The map is tested for null before its state is read. Strangers are turned away here,
    // neighbors not until ccTouchEnded.
    if (GlobalData::instance()->isStranger() || !map || map->isAreaBaseHandledTouch() || isObjectAttached() ||
        SkillManager::sharedInstance()->isRunningSkill() || map->getState() == GameMapState_mapEdit || !isVisible() ||
        AchievementHouse::sharedInstance()->isTouched(touch) || !isAreaBaseTouched(touch) ||
        !CGuideService::instance()->isEnableTouchAreaID(getId()))
        return false;
    // An object on locked land refuses the touch even though it was hit; a machine also has its
    // input and output switched off.
    if (isInLockedTile())
    {
        if (auto* const machine = dynamic_cast<NewMachine*>(this))
            machine->setEnableInputOutput(false);
        return false;
    }
    startLongPressSchedule(touch);
    if (childByTag(MapObjectTag::mapArrow))
        map->hideAreaBaseArrow();
    return true;
}

void AreaBase::ccTouchMoved(Touch*, engine::Event*)
{
    showMoveRing(this, false);
}

void AreaBase::ccTouchEnded(Touch* touch, engine::Event*)
{
    if (GlobalData::instance()->isNeighbor())
        return;
    showMoveRing(this, true);
    // This doesn't depend on where the finger was lifted; the hit test follows below and governs
    // the script handler alone.
    if (GameMap* const map = mapOf(this))
        answerRefusedTool(map);

    // Either the ground outline or the picture's box is enough here, while ccTouchBegan asks
    // isAreaBaseTouched. A finger that slides from the ground onto the picture still counts as a
    // tap.
    if (touch && (isTouched(touch) || isInBoundingBox(touch)))
    {
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::AreaBase,
                                                     "area base touched with id = %d", getId());
        // The local reference keeps the handler alive while it runs, since the script may
        // unregister it from within and so clear the member.
        if (const engine::Ref<CallFunction> handler = m_pScriptTapHandler)
            handler->execute();
    }
    if (!touchMoved)
        runBobbingAnimation(false);
}

/// The player has tapped something for which the picked tool is no use.
void AreaBase::answerRefusedTool(GameMap* map)
{
    const int state = map->getState();
    if (state == GameMapState_special_event && map->getSelectionObject() != this)
        if (const AreaBase* const tool = CGameMapHelper::getArea(map->getSelectedItemId()))
        {
            // Fertilizer is for seeds and the kettle for trees, so fertilizer on a tree or a
            // kettle on a seed signals an invalid operation. Other kinds of tool pass without a
            // signal.
            const std::string kind = tool->m_areaData->getKind();
            const AreaType type = m_areaData->getAreaType();
            if ((isAmong(kind, {"fertilizer", "reward_fertilizer"}) && type != AreaTypeSeeds) ||
                (isAmong(kind, {"kettle", "reward_kettle"}) && type != AreaTypeTrees))
                getApp()->getEventCenter()->sigInvalidOperation();
        }
    if (state != GameMapState_batchProducing)
        return;
    // For a combined object the machine in its slot is what produces, so that one is asked; an
    // object without one answers for itself.
    AreaBase* const carried =
        controllers()->getCombineController()->getComponentAreaAtSlot(this, SuperMachineSlotMachine);
    if (controllers()->getBatchProducingController()->isBatchProducible(carried ? carried : this))
        return;
    Node* const hud = hudOf(this);
    TipUiUtils* const tip = hud ? TipUiUtils::getTip(Zentik::localized("batch_production_tip_board")) : nullptr;
    if (tip)
        hud->addChild(tip);
}

void AreaBase::startLongPressSchedule(Touch* touch)
{
    const GameMap* const map = mapOf(this);
    const GlobalData* const data = GlobalData::instance();
    // A long press is prepared on the player's own farm in the normal state, with map editing
    // enabled. In other states the same press may belong to a tool.
    if (!map || !map->isMapEditEnabled() || !data->isMyFarm() || map->getState() != GameMapState_normal ||
        isInLockedTile() || !canBePickedUp())
        return;
    // This hands over the touch and the object; the waiting itself is left to the layer.
    if (GameMapLongPressHandleLayer* const waiting = GameMapLongPressHandleLayer::getInstance())
        waiting->setPressedAreaBase(touch, this);
}

/// Scripts may hold roads, ponds and what stands on them.
bool AreaBase::canBePickedUp()
{
    if (m_areaData->getAreaType() == AreaTypeFurniture)
        return true;
    RoadController* const roads = RoadController::sharedInstance();
    const int itemId = getId();
    // Something that is neither like a road nor part of a pond needs the first condition alone.
    // The other two matter just for their own kind.
    return roads->isRoadEditable(getObjectId()) && (!RoadPieces::isLikeRoad(itemId) || roads->isRoadStoreable()) &&
           (!roads->isPondObjectItemId(itemId) || roads->isPondStoreable());
}

void AreaBase::setTouchEnabled(bool enabled)
{
    // Without this test a repeated call would register or unregister the object twice.
    if (enabled == m_bTouchEnabled)
        return;
    m_bTouchEnabled = enabled;
    // Off the stage the flag is kept, but nothing is registered or unregistered.
    if (!isOnStage())
        return;
    if (enabled)
        startTouches(this, false);
    else
        stopTouches(this);
}

void AreaBase::registerScriptTappedHandler(int handler)
{
    // A new handler takes the place of the previous one; there is no list of them.
    m_pScriptTapHandler = CallFunction::create(handler);
}

void AreaBase::unregisterScriptTappedHandler()
{
    m_pScriptTapHandler = nullptr;
}

// What subclasses answer

bool AreaBase::isUsing()
{
    return false;
}

bool AreaBase::isCanCollect()
{
    return false;
}

void AreaBase::performCustomActions(int) {}

// Selection

void AreaBase::setLastTaped(bool tapped)
{
    lastTaped = tapped;
    if (tapped && !m_bBlinking)
        blink(true);
    else if (!tapped && !isSelectedForMove)
        blink(false);

    // An object chosen for moving keeps its box when it is no longer tapped. The two colors tell
    // objects with a charm zone from the others.
    if (!tapped && !isSelectedForMove)
        removeSelectBox();
    else if (m_bHasCharmZone)
        addSelectBox(charmGiver, opaque);
    else
        addSelectBox(movedColor, movedOpacity);
}

void AreaBase::setMultiCheckEnabled(bool enabled)
{
    m_bMultiCheckEnabled = enabled;
    // The old frame goes first, so enabling twice doesn't leave two of them.
    removeChildByTag(MapObjectTag::multiCheckFrame);
    if (enabled)
        addPlotMark("fx_soilselect1.png", 100, MapObjectTag::multiCheckFrame);
    else
        removeChildByTag(MapObjectTag::checkedMark);
}

bool AreaBase::isMultiCheckEnabled()
{
    return m_bMultiCheckEnabled;
}

void AreaBase::setChecked(bool checked)
{
    m_bChecked = checked;
    removeChildByTag(MapObjectTag::checkedMark);
    // The order 101 draws the mark over the frame, which has 100.
    if (checked)
        addPlotMark("fx_soilselect2.png", 101, MapObjectTag::checkedMark);
    setObjectHightLightAndOverLapped(checked, false, true);
}

bool AreaBase::isChecked()
{
    return m_bChecked;
}

void AreaBase::addPlotMark(const char* frame, int zOrder, int tag)
{
    // Marks are for seeds. On other objects setChecked still keeps the flag and changes the
    // highlight, but adds no child.
    if (!m_baseSprite || !dynamic_cast<Seed*>(this))
        return;
    constexpr float aside = 0.2f;
    engine::Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
    const engine::Size size = m_baseSprite->getContentSize();
    mark->setScaleX(m_baseSprite->getScaleX());
    mark->setScaleY(m_baseSprite->getScaleY());
    // The mark takes the picture's scale and sits a fifth of its unscaled size to the right and
    // up: 20 and 10 for a picture of 100 by 50.
    mark->setPosition(m_baseSprite->getPosition() + Point(size.width, size.height) * aside);
    addChild(mark, zOrder, tag);
}

void AreaBase::setCheckedIconVisible(bool visible)
{
    // The flag is asked first, so a child is looked up just when its mark is in use.
    if (Node* const frame = m_bMultiCheckEnabled ? childByTag(MapObjectTag::multiCheckFrame) : nullptr)
        frame->setVisible(visible);
    if (Node* const mark = m_bChecked ? childByTag(MapObjectTag::checkedMark) : nullptr)
        mark->setVisible(visible);
}

// Effects

void AreaBase::showTouchArrow()
{
    // One arrow at a time: removeTouchArrow and this test both rely on the tag.
    if (childByTag(MapObjectTag::touchArrow))
        return;
    if (engine::Sprite* const hand = GameUtil::showArrowToObject(this, {}, true))
        hand->setTag(MapObjectTag::touchArrow);
}

void AreaBase::removeTouchArrow()
{
    removeChildByTag(MapObjectTag::touchArrow);
}

void AreaBase::showRegisterFx()
{
    const AreaBaseDimention size = getDimention();
    // The wave grows with the object's footprint: 4 by 6 tiles give a size of 1.
    FX::showWaveFx(this, {}, static_cast<float>(size.xDimention + size.yDimention) * 0.1f);
}

void AreaBase::hideRegisterFx()
{
    FX::hideWaveFx(this);
}

void AreaBase::playClickFx()
{
    // A second click during the effect would store the squashed scale as the one to return to, and
    // the picture would stay flat.
    if (!m_baseSprite || m_bClickFxRunning)
        return;
    m_bClickFxRunning = true;
    const float x = m_baseSprite->getScaleX();
    const float y = m_baseSprite->getScaleY();
    m_clickFxScale = {x, y};
    m_clickFxAnchor = m_baseSprite->getAnchorPoint();
    {
        // The block ends before the action starts, so the children are put back for the new anchor
        // while the picture still has its normal scale.
        const ChildrenInPlace children(m_baseSprite);
        // With the anchor at the middle of the lower edge the picture is squashed towards the
        // ground instead of its center.
        m_baseSprite->setAnchorPoint({0.5f, 0});
        m_baseSprite->setIgnoreAnchor(true);
    }
    // The picture shrinks to 70 percent of its height in 0.1 seconds, rises again in 0.3 and rests
    // for 0.2. The callback comes last because it allows the next click.
    m_baseSprite->runAction(engine::Sequence::create(
        {ScaleTo::create(0.1f, x, 0.7f * y), ScaleTo::create(0.3f, x, y), ScaleTo::create(0.2f, x, y),
         CallFunction::create(engine::Callback<>{this, &AreaBase::resetClickFx})}));
}

void AreaBase::resetClickFx()
{
    if (!m_baseSprite)
        return;
    m_bClickFxRunning = false;
    // The scale goes back before the children's places are taken, so just the anchor changes
    // between taking and restoring them.
    m_baseSprite->setScaleX(m_clickFxScale.x);
    m_baseSprite->setScaleY(m_clickFxScale.y);
    const ChildrenInPlace children(m_baseSprite);
    m_baseSprite->setAnchorPoint(m_clickFxAnchor);
}
