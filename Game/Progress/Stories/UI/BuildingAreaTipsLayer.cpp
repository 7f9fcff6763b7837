/*
 * Builds a popup from a layout, fills its scroll area with an explaining text and a grid of item
 * icons, and shows a tip for a tapped icon. init() loads the layout, whose nodes reach m_nodes
 * through onAssignCCBMemberVariable(), and addContents() then builds on them. The layer listens to
 * touches and animations between onEnter() and onExit(). Closing takes two steps: menuCallBack()
 * starts the "close" sequence, and its end calls close(), which asks the scene to close the panel
 * by name.
 */
#include "Game/Progress/Stories/UI/BuildingAreaTipsLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
constexpr int iconsInRow = 6;
constexpr const char* panelName = "BuildingAreaTipsLayer";
}

BuildingAreaTipsLayer* BuildingAreaTipsLayer::create()
{
    return engine::make<BuildingAreaTipsLayer>();
}

BuildingAreaTipsLayer::BuildingAreaTipsLayer() : CBaseLayer(panelName) {}

BuildingAreaTipsLayer::~BuildingAreaTipsLayer() = default;

bool BuildingAreaTipsLayer::init()
{
    if (!Layer::init())
        return false;
    addMask();
    // Must come before the caption and the contents, which look up nodes that exist once the
    // layout is loaded.
    Node* const root = addPanelLayout(*this, "panelUI_share.ccbi", m_animations);
    if (!root)
        return false;
    setPanel(root);
    addCaption(m_nodes.get("titleNode"), Zentik::localized("title_building_area_tips"),
               CFontManager::shareFontManager()->getDialogTitleFont());
    addContents();
    // There are no pages to turn here, so the layout's arrows are hidden.
    for (const char* const name : {"leftBtn", "rightBtn"})
        if (Node* const button = m_nodes.get(name))
            button->setVisible(false);
    return true;
}

/// The explanation, and below it the icons of what may stand there.
void BuildingAreaTipsLayer::addContents()
{
    Node* const area = m_nodes.get("scrollNode");
    if (!area)
        return;
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const std::vector<int>& items = controllers()->getMapTileController()->getWhtieIdVec();
    const Size size = area->getContentSize();
    // The width is split into 74 units: six icons of 10 and seven gaps of 2, so 6 * 10 + 7 * 2 =
    // 74. A change of iconsInRow needs a new sum here and new steps in the positions below.
    const float unit = size.width / 74;
    const float iconSize = 10 * unit;
    const float rowHeight = iconSize + graphics->adjustedScale(5);
    // Rounds up: 12 items give (12 + 5) / 6 = 2 rows, 13 give 3, and none gives 0.
    const int rows = (static_cast<int>(items.size()) + iconsInRow - 1) / iconsInRow;
    engine::ScrollView* const view = engine::ScrollView::create(size);
    view->setDirection(engine::ScrollDirection::Vertical);
    area->addChild(view);
    engine::Label* const text =
        addCaption(view, Zentik::localized("building_area_tips"),
                   CFontManager::shareFontManager()->getBodyTextFont(false), {}, {size.width, 0.4f * size.height});
    const float textHeight = text->getContentSize().height;
    const float wanted = textHeight + graphics->adjustedScale(10) + rowHeight * static_cast<float>(rows);
    // The content is at least as high as the view, so a short list still hangs from the top.
    // Scrolling is on just when there is more than fits.
    const float height = std::max(wanted, size.height);
    view->setContentSize({size.width, height});
    view->setTouchEnabled(wanted > size.height);

    text->setAnchorPoint({});
    // Positions count from the bottom, and with its anchor in the lower left corner y is the
    // text's lower edge. Each row then lowers y before its first icon: icons 0 to 5 share one y,
    // icon 6 starts the next.
    float y = height - textHeight - graphics->adjustedScale(5);
    text->setPosition(0, y);
    for (size_t i = 0; i < items.size(); ++i)
    {
        const size_t column = i % iconsInRow;
        if (column == 0)
            y -= rowHeight;
        IconNode* const icon = IconNode::create({iconSize, iconSize});
        icon->setIcon(IconType_Item, items[i]);
        icon->setAnchorPoint({});
        icon->setPosition(unit * static_cast<float>(12 * column + 2), y);
        view->addChild(icon);
        m_icons.emplace_back(icon);
    }
    // The least offset brings the top of the content into view, where the text stands.
    view->setContentOffset(view->getMinContainerOffset());
}

bool BuildingAreaTipsLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler BuildingAreaTipsLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) != "menuCallBack")
        return {};
    return {this, &BuildingAreaTipsLayer::menuCallBack};
}

void BuildingAreaTipsLayer::onEnter()
{
    CBaseLayer::onEnter();
    // The touches aren't swallowed, so the scroll view and the button can get them too.
    startTouches(this, false);
    // Set before the sequence starts and cleared in onExit(), so the manager doesn't call a layer
    // that has left the stage.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void BuildingAreaTipsLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    stopTouches(this);
    CBaseLayer::onExit();
}

void BuildingAreaTipsLayer::menuCallBack(engine::Object* sender)
{
    // A second press during the closing is ignored, so the sequence runs once.
    if (sender != m_nodes.get("closeBtn") || willBeClosed())
        return;
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
    getMask()->willClose();
}

void BuildingAreaTipsLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" arrives here too and needs nothing.
    if (std::string_view(name) == "close")
        close();
}

void BuildingAreaTipsLayer::close()
{
    GameScene::sharedInstance()->closePanel(panelName);
}

// Each icon tells what it is

bool BuildingAreaTipsLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A second finger is refused until the first has ended or been cancelled, as both would share
    // m_touchedIcon.
    if (m_icons.empty() || m_isTouched)
        return false;
    m_isTouched = true;
    m_isTouchMoved = false;
    const auto found = std::find_if(m_icons.begin(), m_icons.end(),
                                    [&](const auto& icon)
                                    {
                                        // An icon that is scrolled out of view keeps its place in
                                        // the content, so the touch must also hit a part that the
                                        // view doesn't clip.
                                        return containsTouchLocation(touch, icon.get()) &&
                                               engine::ScrollView::isUnclipped(icon.get(), touch->getLocation());
                                    });
    // The touch is accepted even beside the icons, with null here, and ccTouchEnded() then shows
    // nothing.
    m_touchedIcon = found == m_icons.end() ? nullptr : found->get();
    return true;
}

void BuildingAreaTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void BuildingAreaTipsLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr float seconds = 3;
    m_isTouched = false;
    // A touch that moved was meant for scrolling and shows no tip.
    if (m_isTouchMoved || !m_touchedIcon)
        return;
    if (CMaterialTapTipsLayer* const tips =
            CMaterialTapTipsLayer::create(m_touchedIcon->getItemId(), nullptr, nullptr, seconds))
    {
        // The tip becomes a child of this layer, so the touch is converted to the layer's space.
        // It has its position before it is adjusted to the touch.
        tips->setPosition(convertTouchToNodeSpace(touch));
        tips->adjustTapTipsPosition(touch);
        addChild(tips);
    }
}

void BuildingAreaTipsLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // Without this reset ccTouchBegan() would refuse all later touches.
    m_isTouched = false;
}
