/*
 * Shows the sickle, the seed bag or the choice of two fertilizers, and lets it follow the finger.
 * One layout is loaded when the tool is made, and the other methods find its nodes by tag. For
 * fertilizer, getTouchedArea also stores which kind was hit, and the methods that move, reset or
 * strip the layout depend on that. So a drag asks getTouchedArea first, then setTouchDownPosition
 * for the starting points, then setIconPosition for each move; resetIconPosition goes back to
 * those points. The seed bag also refreshes a badge with its count twice a second.
 */
#include "Game/Objects/Popups/SlideTool.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Map/SlideState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>
#include <cmath>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
/// The nodes of the three layouts. A number's digits are the way to it: 331 lies in 33, which lies in 3.
enum Part
{
    PartGroup = 1, ///< of the sickle and the seed bag
    PartBack = 11, ///< behind the sickle; the seed bag itself
    PartIcon = 12, ///< the sickle; the place for the seed's icon
    PartHint = 13, ///< moves until the sickle is used
    PartSuper = 2, ///< fertilizer
    PartSuperButton = 21,
    PartSuperIcon = 22,
    PartSuperPanel = 23,
    PartSuperCount = 2311,
    PartNormal = 3,
    PartNormalButton = 31,
    PartNormalIcon = 32,
    PartNormalPanel = 33,
    PartNormalCount = 3311,
    PartFertilizerBack = 4
};

constexpr engine::Color3B missing{217, 66, 37};
constexpr engine::Color3B reached{0, 102, 0};

const char* layoutOf(SlideState state)
{
    // Both fertilizer states share the default layout, because it offers the two kinds side by
    // side and the state changes with the player's pick.
    switch (state)
    {
    case Slide_Harvest:
        return "panelui_sickle.ccbi";
    case Slide_Plant:
        return "panelui_plant.ccbi";
    default:
        return "panelui_fertilizer.ccbi";
    }
}

/// Strictly inside the node, whose size counts by the factor.
bool isInside(const Node* node, const Point& world, float factor = 1)
{
    // The point is measured from the anchor, so the bounds are too, and the factor grows the area
    // around the anchor. A node 100 wide, anchored at its middle, reaches from -55 to 55 with a
    // factor of 1.1.
    const Point point = node->convertToNodeSpaceAR(world);
    const Size size = node->getContentSize() * factor;
    const Point anchor = node->getAnchorPoint();
    return point.x > -size.width * anchor.x && point.x < size.width * (1 - anchor.x) &&
           point.y > -size.height * anchor.y && point.y < size.height * (1 - anchor.y);
}
}

SlideTool::SlideTool(SlideState state, int seedItemId) : m_slideState(state), m_seedItemId(seedItemId)
{
    init(state, seedItemId);
}

SlideTool::~SlideTool() = default;

bool SlideTool::isFertilizing() const
{
    return m_slideState == Slide_FertilizeNormal || m_slideState == Slide_FertilizeSuper;
}

Node* SlideTool::part(int tag) const
{
    // Null without a layout, so callers that check the node need no check of their own for a
    // layout that failed to load.
    return m_layoutNode ? getNodeByTag(m_layoutNode, tag) : nullptr;
}

bool SlideTool::init(SlideState state, int seedItemId)
{
    getApp()->getTextureManager()->loadTextureSheet("soilstatusui.plist");
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(layoutOf(state), this);
    if (!layout)
        return false;
    m_layoutNode = layout;
    // Without a seed id the bag has neither icon nor badge. The direct call fills the badge at
    // once instead of after the first half second.
    if (state == Slide_Plant && seedItemId > 0)
    {
        addSeedIcon();
        getApp()->getTextureManager()->loadTextureSheet("ExpandUI.plist");
        onUpdateProgress();
        schedule({this, &SlideTool::onUpdateProgress}, 0.5f);
    }

    // It keeps its size on the screen, however small the farm is.
    float scale = layout->getScale();
    // This undoes the scale of the farm: at 0.5 the layout gets 2. It replaces the layout's own
    // scale and is worked out only here, so a later zoom doesn't change it. The sickle keeps its
    // layout's scale; isOnIcon widens its touch area instead.
    if (state != Slide_Harvest)
        scale = 1 / GameScene::sharedInstance()->getScaleForAreaBase();
    if (state == Slide_Plant)
        scale *= engine::Director::instance()->getContentScaleFactor();
    const Node* const group = isFertilizing() ? part(PartGroup) : nullptr;
    if (group)
        layout->setPositionX(-0.2f * group->getContentSize().width);
    constexpr float onSmallScreens = 1.7f;
    if (!isFertilizing() && getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeAndroidLD)
        scale *= onSmallScreens;
    layout->setScale(scale);
    addChild(layout);
    return true;
}

void SlideTool::addSeedIcon()
{
    const Node* const place = part(PartIcon);
    const char* const file = getApp()->getResourceManager()->loadResourceForItemIcon(m_seedItemId, true);
    engine::Sprite* const icon =
        place && file && *file ? getApp()->getTextureManager()->spriteWithFileNameSafe(file) : nullptr;
    if (!icon)
        return;
    // The icon becomes 70% as wide as its place: for a place of 100 and an icon of 140 the scale
    // is 0.5, which gives 70. The lower limit of 1 keeps an icon without width from dividing by
    // zero.
    icon->setScale(0.7f * place->getContentSize().width / std::max(1.0f, icon->getContentSize().width));
    icon->setAnchorPoint(place->getAnchorPoint());
    icon->setPosition(place->getPosition());
    // The place lies in the same group, so its anchor and position hold for the icon unchanged.
    part(PartGroup)->addChild(icon);
}

// Touches. The map drives the tool; on the islands' water it keeps them from what lies below.

void SlideTool::onEnter()
{
    startTouches(this, true);
    Node::onEnter();
}

void SlideTool::onExit()
{
    stopTouches(this);
    unschedule({this, &SlideTool::onUpdateProgress});
    Node::onExit();
}

bool SlideTool::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // True claims the touch; anywhere else it goes on to whoever is next. A claimed touch moves
    // nothing, as the two handlers below are empty.
    const CSceneManager* const scenes = controllers()->getSceneManager();
    return isFertilizing() && scenes->getCurrentScene() == SceneTypeSecondFarm && scenes->getCurrentMap() == WaterMap;
}

void SlideTool::ccTouchMoved(engine::Touch*, engine::Event*) {}

void SlideTool::ccTouchEnded(engine::Touch*, engine::Event*) {}

// The state whose picture lies under the point, or Slide_None. With fertilizer a hit also becomes
// the tool's state, while a miss keeps the former one.
SlideState SlideTool::getTouchedArea(const Point& point)
{
    if (!m_layoutNode)
        return Slide_None;
    if (!isFertilizing())
        return isOnIcon(point) ? m_slideState : Slide_None;
    constexpr struct
    {
        int group;
        int button;
        SlideState state;
    } choices[] = {{PartSuper, PartSuperButton, Slide_FertilizeSuper},
                   {PartNormal, PartNormalButton, Slide_FertilizeNormal}};
    for (const auto& choice : choices)
    {
        const Node* const group = part(choice.group);
        const Node* const button = part(choice.button);
        if (!group || !group->isVisible() || !button || !button->isVisible())
            break;
        const Point place = button->convertToNodeSpaceAR(point);
        const Size size = button->getContentSize();
        // Half the size to each side of the anchor fits a button anchored at its centre: one 80
        // wide is hit less than 40 away. The edge itself doesn't count.
        if (std::abs(place.x) < size.width / 2 && std::abs(place.y) < size.height / 2)
            return m_slideState = choice.state;
    }
    return Slide_None;
}

/// On a small farm the sickle is easier to hit.
bool SlideTool::isOnIcon(const Point& point)
{
    const Node* const icon = part(m_slideState == Slide_Harvest ? PartIcon : PartBack);
    if (!icon)
        return false;
    float factor = 1;
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (m_slideState == Slide_Harvest)
    {
        // Zoom runs from 0, farthest out, to 1. Between scales 0.5 and 1.5, a camera at 0.6 gives
        // 0.1 and a factor of 1.33. From 0.3 on the factor stays 1.1, as it does without a camera
        // or a range.
        const float range = camera ? camera->maxScale() - camera->minScale() : 0;
        const float zoom = range > 0 ? (camera->getScaleX() - camera->minScale()) / range : 1;
        factor = zoom < 0.3f ? 1.43f - zoom : 1.1f;
    }
    return isInside(icon, point, factor);
}

// Following the finger

void SlideTool::setTouchDownPosition(const Point& position)
{
    // Must follow getTouchedArea for fertilizer, since getIconNode goes by the kind chosen there;
    // otherwise the start of the wrong group is kept.
    m_touchDownPosition = position;
    m_toolStartPosition = getPosition();
    if (const Node* const icon = getIconNode())
        m_iconStartPosition = icon->getPosition();
}

void SlideTool::setIconPosition(const Point& position)
{
    if (!isFertilizing())
    {
        // The tool itself goes to the finger, so an offset of the layout inside it would put the
        // sickle beside that point.
        if (m_layoutNode && m_slideState == Slide_Harvest)
            m_layoutNode->setPosition({});
        return setPosition(position);
    }
    // Only the chosen group moves, by the finger's way since the touch began. It lies in the
    // scaled layout, hence the division: at scale 2, a way of 30 becomes 15 units, which again
    // cover 30.
    if (Node* const icon = getIconNode())
        icon->setPosition(m_iconStartPosition + (position - m_touchDownPosition) / m_layoutNode->getScale());
}

void SlideTool::resetIconPosition()
{
    if (!isFertilizing())
        return setPosition(m_toolStartPosition);
    if (Node* const icon = getIconNode())
        icon->setPosition(m_iconStartPosition);
}

void SlideTool::hideBack()
{
    // Done once. The flag is set only at the end, so a call that finds a fertilizer node missing
    // can be repeated.
    if (m_backHidden || !m_layoutNode)
        return;
    if (isFertilizing())
    {
        const bool isSuper = m_slideState == Slide_FertilizeSuper;
        Node* const group = part(isSuper ? PartSuper : PartNormal);
        Node* const icon = part(isSuper ? PartSuperIcon : PartNormalIcon);
        Node* const panel = part(isSuper ? PartSuperPanel : PartNormalPanel);
        if (!group || !icon || !panel)
            return;
        m_layoutNode->removeChildByTag(PartFertilizerBack);
        // Everything is hidden first, then the way down to the chosen icon is shown again, because
        // a hidden parent hides its children too. The panel needs the recursive call for the count
        // nested in it. The buttons stay hidden, so getTouchedArea finds no fertilizer from here
        // on.
        recurSetVisible(m_layoutNode, false);
        m_layoutNode->setVisible(true);
        group->setVisible(true);
        icon->setVisible(true);
        recurSetVisible(panel, true);
    }
    else if (m_slideState == Slide_Harvest)
    {
        if (Node* const back = part(PartBack))
            back->setVisible(false);
        if (Node* const hint = part(PartHint))
        {
            hint->stopAllActions();
            hint->setVisible(false);
        }
    }
    m_backHidden = true;
}

void SlideTool::recurSetVisible(Node* node, bool visible)
{
    node->setVisible(visible);
    for (engine::Object* const child : *node->getChildren())
        if (auto* const below = dynamic_cast<Node*>(child))
            recurSetVisible(below, visible);
}

Node* SlideTool::getIconNode()
{
    // For fertilizer this is the whole group, so that icon and count travel together, unlike the
    // bare icons of getSuperFert and getNormalFert.
    switch (m_slideState)
    {
    case Slide_FertilizeNormal:
        return part(PartNormal);
    case Slide_FertilizeSuper:
        return part(PartSuper);
    case Slide_Harvest:
        return part(PartIcon);
    default:
        return part(PartBack);
    }
}

Node* SlideTool::getSuperFert()
{
    return part(PartSuperIcon);
}

Node* SlideTool::getNormalFert()
{
    return part(PartNormalIcon);
}

Node* SlideTool::getHarvestNode()
{
    return part(PartIcon);
}

// Counts

void SlideTool::setFertDispLabel(SlideState state, int count, bool friendTree)
{
    // A count of 1200 shows as 999. On a friend's tree a text takes the place of the number.
    constexpr int most = 999;
    auto* const label = dynamic_cast<Label*>(part(state == Slide_FertilizeNormal ? PartNormalCount : PartSuperCount));
    if (label)
        label->setString(friendTree ? Zentik::localized("button_free_help_friend_tree")
                                    : std::to_string(std::min(count, most)));
}

/// While a quest counts what is planted, its script tells the count and the target.
void SlideTool::onUpdateProgress(float)
{
    CLuaHelper::Values answers;
    const bool isAnswered = CLuaHelper::executeGlobalFunction(
        "endless_quest/controller.lua", "EQController_getPlantProgress", {m_seedItemId}, answers, 3);
    // The script answers three values: whether it counts, the count and the target. If the call
    // fails or the first isn't a true bool, the tool's own seed count is shown, and target 0
    // leaves out the second number.
    const bool* const isCounting = isAnswered && answers.size() == 3 ? answers[0].as<bool>() : nullptr;
    if (isCounting && *isCounting)
        updatePlantProgress(CLuaHelper::getIntValue(answers[1]), CLuaHelper::getIntValue(answers[2]));
    else
        updatePlantProgress(m_seedCount, 0);
}

void SlideTool::updatePlantProgress(int progress, int target)
{
    Node* const group = part(PartGroup);
    // The timer calls this twice a second, so the labels are rebuilt only when a number has
    // changed.
    if (!group || (progress == m_shownProgress && target == m_shownTarget))
        return;
    m_shownProgress = progress;
    m_shownTarget = target;
    // The badge node stays in the group and only its contents are replaced.
    if (m_progressBadge)
        m_progressBadge->removeAllChildren();
    else
    {
        Node* const badge = Node::create();
        const Node* const bag = part(PartBack);
        badge->setPosition(0, bag ? 1.2f * bag->getContentSize().height : 0);
        group->addChild(badge);
        m_progressBadge = badge;
    }

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const auto addLabel = [this, &font](const std::string& text, const engine::Color3B& color)
    {
        Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
        label->setColor(color);
        m_progressBadge->addChild(label, 1);
        return label;
    };
    // At 3 of 10 the count has the colour for missing, at 10 of 10 the one for reached. Without a
    // target it counts as reached.
    Label* const count = addLabel(std::to_string(progress), progress < target ? missing : reached);
    const float countWidth = count->getContentSize().width;
    float targetWidth = 0;
    if (target > 0)
    {
        Label* const aim = addLabel("/" + std::to_string(target), reached);
        targetWidth = aim->getContentSize().width;
        // Together the two shifts centre the pair. With widths 30 and 20 the target sits at 15 and
        // the count at -10, so they meet at 5 and span -25 to 25.
        aim->setPositionX(countWidth / 2);
    }
    count->setPositionX(-targetWidth / 2);

    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame("special_image_white.png");
    // Without the frame the numbers stay, just with no background.
    if (!frame)
        return;
    engine::NineSliceSprite* const back = engine::NineSliceSprite::create(frame);
    const Size size = back->getContentSize();
    back->setCapInsets({size.width * 0.1f, size.height * 0.4f, size.width * 0.8f, size.height * 0.2f});
    const float room = countWidth + targetWidth + getApp()->getGraphicsContext()->adjustedScale(6);
    // The width never falls below the two unstretched ends of 10% each. The background comes last
    // because it needs the label widths; its lower order still draws it behind them.
    back->setContentSize({std::max(size.width * 0.2f, room), size.height});
    m_progressBadge->addChild(back, 0);
}
