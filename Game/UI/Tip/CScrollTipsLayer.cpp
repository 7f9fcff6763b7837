/*
 * Shows a panel with a title and a scrolling list of hints, built from a layout. init takes over
 * the data, lets QMLayer build the panel and then fills the title and the list from the data.
 * While the layer is on stage, a tap on a row with a stored text opens that text in a bubble,
 * using the row lookup of CTapTipsShowAll. Closing plays an animation, and its end removes the
 * panel.
 */
#include "Game/UI/Tip/CScrollTipsLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CScrollTipsLayerData.h"
#include "Game/UI/Tip/SrollTipsCreator.h"

#include <string_view>

using engine::Node;

namespace
{
constexpr const char* sheets[] = {"selectSF", "beautyshop"};

enum Tag
{
    TagContent = 0,
    TagMenu = 1,
    TagTitle = 2,
    TagList = 3,
    TagNext = 10,
    TagPrevious = 11,
    TagClose = 12
};
}

CScrollTipsLayer* CScrollTipsLayer::create(CScrollTipsLayerData* data, bool multiLine)
{
    const auto panel = new CScrollTipsLayer;
    // Set before init, since initTipsView reads it when it makes the rows.
    panel->m_isMultiLine = multiLine;
    return engine::autoreleased(panel, panel->init(data));
}

CScrollTipsLayer::CScrollTipsLayer() : QMLayer(layoutFile, true, "CScrollTipsLayer")
{
    // Loaded here, before init builds the panel, and released in the destructor. Loading takes the
    // name with ".plist", unloading the bare name.
    for (const char* const sheet : sheets)
        loadTextureSheet((std::string(sheet) + ".plist").c_str());
}

CScrollTipsLayer::~CScrollTipsLayer()
{
    for (const char* const sheet : sheets)
        unloadTextureSheet(sheet);
}

bool CScrollTipsLayer::init(CScrollTipsLayerData* data)
{
    // The order matters: the title and the list read the data without a null check and need the
    // panel that QMLayer::init builds. The first failure ends the chain.
    return initTipsLayerData(data) && QMLayer::init() && initTitle() && initTipsView();
}

bool CScrollTipsLayer::initTipsLayerData(CScrollTipsLayerData* data)
{
    if (!data)
        return false;
    // Resetting to the pointer already held would delete the data and keep a dangling pointer.
    if (data != m_data.get())
        m_data.reset(data);
    return true;
}

bool CScrollTipsLayer::initPanel()
{
    if (!QMLayer::initPanel())
        return false;
    getMask()->coverPanels();
    // From here on getPanel gives the content node, and the title, menu and list are looked up
    // among its children.
    setPanel(getPanel()->childByTag(TagContent));
    return getPanel();
}

bool CScrollTipsLayer::initMenu()
{
    auto* const menu = dynamic_cast<engine::Menu*>(getPanel()->childByTag(TagMenu));
    auto* const close = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(TagClose)) : nullptr;
    Node* const next = menu ? menu->childByTag(TagNext) : nullptr;
    Node* const previous = menu ? menu->childByTag(TagPrevious) : nullptr;
    // The layout must have all three buttons, although the two for paging are hidden below.
    if (!close || !next || !previous)
        return false;
    close->setTarget({this, &CScrollTipsLayer::onCloseBtnClicked});
    next->setVisible(false);
    previous->setVisible(false);
    return true;
}

bool CScrollTipsLayer::initTitle()
{
    Node* const area = getPanel()->childByTag(TagTitle);
    if (!area)
        return false;
    const engine::Size& size = area->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    // The caption is centred: an area of 400 by 60 puts it at (200, 30), at most 400 wide.
    addCaption(area, m_data->getScrollTipsLayerTitle(), font, {size.width / 2, size.height / 2}, size.width);
    return true;
}

bool CScrollTipsLayer::initTipsView()
{
    // m_tapNodes is handed over to receive the rows that getTapedTipNode searches later.
    return SrollTipsCreator::initTipsView(getPanel()->childByTag(TagList), m_data->getScrollTipsData(),
                                          getTipCellHeight(), m_tapNodes, m_isMultiLine);
}

float CScrollTipsLayer::getTipCellHeight() const
{
    return m_data->scrollCellHeight();
}

// Coming and going

void CScrollTipsLayer::onEnter()
{
    QMLayer::onEnter();
    startTouches(this, false);
    if (getCCBAnimationManager())
        getCCBAnimationManager()->runAnimationsForSequenceNamed("open");
}

void CScrollTipsLayer::onExit()
{
    stopTouches(this);
    QMLayer::onExit();
}

void CScrollTipsLayer::onCloseBtnClicked(engine::Object*)
{
    playClick();
    // Ignores further taps while the closing animation still runs.
    if (getHasClosed())
        return;
    setHasClosed(true);
    if (getCCBAnimationManager())
        getCCBAnimationManager()->runAnimationsForSequenceNamed("close");
    else
        willClose();
}

void CScrollTipsLayer::completedAnimationSequenceNamed(const char* name)
{
    // The view compares the characters; comparing the bare pointers would not.
    const std::string_view sequence = name;
    if (sequence == "open")
        getCCBAnimationManager()->runAnimationsForSequenceNamed("idle");
    else if (sequence == "close")
        removeFromParent();
}

// A tap on a row that was cut

bool CScrollTipsLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!containsTouchLocation(touch, getPanel()->childByTag(TagList)))
        return false;
    setTouchedMoved(false);
    // The row found becomes true, none becomes false. The call also remembers the row for
    // ccTouchEnded.
    return getTapedTipNode(touch);
}

void CScrollTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any move counts, however small, so scrolling the list opens no bubble.
    setTouchedMoved(true);
}

void CScrollTipsLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Rows of several lines already show their whole text.
    if (!getTouchedMoved() && !m_isMultiLine)
        showTapTips(touch, this);
}

void CScrollTipsLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_tappedNode = -1;
}
