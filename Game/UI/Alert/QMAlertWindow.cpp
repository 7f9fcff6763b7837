#include "Game/UI/Alert/QMAlertWindow.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/CFontManager.h"

namespace
{
constexpr int aboveEverything = 1000000000;
constexpr int touchPriority = -227;

enum Tag
{
    TagClose = 0,
    TagMenu = 10,
    TagOk = 12,
    TagLeft = 13,
    TagRight = 14,
    TagMessage = 20,
    TagMask = 22,
    TagPanel = 99
};

constexpr int noButton = -1;

int getIndex(int tag)
{
    switch (tag)
    {
    case TagOk:
        return AlertButtonOk;
    case TagClose:
        return AlertButtonClose;
    case TagLeft:
        return AlertButtonLeft;
    case TagRight:
        return AlertButtonRight;
    default:
        return noButton;
    }
}

bool isOffered(const engine::Weak<engine::MenuItem>& item)
{
    return item && item->isVisible();
}

void setPictures(engine::MenuItemSprite* item, const char* frame)
{
    Zentik::CTextureManager* const textures = Zentik::getEngine()->getTextureManager();
    item->setNormalImage(textures->spriteWithFileNameSafeToTexSet(frame, true));
    item->setSelectedImage(textures->spriteWithFileNameSafeToTexSet(frame, true));
    item->setDisabledImage(textures->spriteWithFileNameSafeToTexSet(frame, true));
}

/// A missing item is left out.
void showButton(engine::MenuItemSprite* item, const char* caption, const char* frame)
{
    if (!item)
        return;
    if (frame)
        setPictures(item, frame);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, item, true, true, true, MenuBtnStroke0);
    item->setVisible(true);
}
}

QMAlertWindow* QMAlertWindow::Show(int tag, const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                                   const char* caption2, const char* caption3, bool blueFirst, bool queued)
{
    auto* const window = new QMAlertWindow(message, delegate, caption1, caption2, caption3, blueFirst, queued);
    window->autorelease();
    window->setTag(tag);
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(window, aboveEverything);
    return window;
}

QMAlertWindow::QMAlertWindow() = default;

QMAlertWindow::QMAlertWindow(const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                             const char* caption2, const char* caption3, bool blueFirst, bool queued)
    : m_delegate(delegate), m_isQueued(queued)
{
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    if (!init() || !initPanel("QMAlertWindow.ccb"))
        return;
    addMessage(message);
    addButtons(caption1, caption2, caption3, blueFirst);
}

QMAlertWindow::QMAlertWindow(QMAlertWindowDelegate* delegate) : m_delegate(delegate)
{
    NOT_BUILT_YET;
}

QMAlertWindow::~QMAlertWindow() = default;

QMAlertWindow* QMAlertWindow::createDecWarehouseFullAlert(QMAlertWindowDelegate*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool QMAlertWindow::initPanel(const char* layout)
{
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, 150}, -248);
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, 0, TagMask);

    engine::Node* const panel =
        Zentik::getEngine()->getLayoutManager()->loadCCBLayout(layout, {this, &QMAlertWindow::onMenuPressed});
    if (!panel)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel, 0, TagPanel);
    setPanel(panel);
    return true;
}

void QMAlertWindow::addMessage(const char* message)
{
    engine::Node* const area = getPanel()->childByTag(TagMessage);
    if (!area || !message)
        return;
    Zentik::CEngine* const engine = Zentik::getEngine();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    const engine::Size& box = area->getContentSize();
    const auto largest = static_cast<int>(engine->getGraphicsContext()->adjustedFontSize(11));
    const int size = engine->getUIContext()->autofitString(message, box, font.fontFile, largest);
    engine::Label* const label =
        engine::Label::create(message, font.fontFile, static_cast<float>(size), box,
                              engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    label->setColor(font.color);
    area->addChild(label);
    m_message = label;
}

void QMAlertWindow::addButtons(const char* caption1, const char* caption2, const char* caption3, bool blueFirst)
{
    engine::Node* const menu = getPanel()->childByTag(TagMenu);
    if (!menu)
        return;
    const auto item = [menu](int tag) { return dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(tag)); };

    engine::MenuItemSprite* const ok = item(TagOk);
    m_okButton = ok;
    const char* const firstFrame = blueFirst ? "button_blue1.png" : nullptr;
    showButton(ok, caption1, firstFrame);
    if (caption3)
    {
        if (ok)
            ok->setVisible(false);
        showButton(item(TagLeft), caption1, firstFrame);
        showButton(item(TagRight), caption3, blueFirst ? "button_green1.png" : nullptr);
    }
    else if (ok)
        ok->setPositionX(getPanel()->getContentSize().width / 2);

    engine::MenuItemSprite* const close = item(TagClose);
    m_closeButton = close;
    if (!caption2 || !close)
        return;
    close->setVisible(true);
    if (close->getNormalImage())
        close->setContentSize(close->getNormalImage()->getContentSize());
}

void QMAlertWindow::setDelegate(QMAlertWindowDelegate* delegate)
{
    m_delegate = delegate;
}

void QMAlertWindow::setIsDelegateReleased(bool released)
{
    if (released)
        m_delegate = nullptr;
}

void QMAlertWindow::addExtraMsg(const char*, bool)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::setCanCloseByTouchingEmptyArea(bool can)
{
    m_closesByTouchBeside = can;
    // The mask would take the touches first.
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(TagMask)))
        mask->setTouchEnabled(!can);
}

void QMAlertWindow::setButtonHigestTouchOrder(int order)
{
    for (const engine::Weak<engine::MenuItem>& button : {m_okButton, m_closeButton})
        if (auto* const menu = dynamic_cast<engine::Menu*>(button ? button->getParent() : nullptr))
            menu->setHighestOrder(true, order);
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(TagMask)))
        mask->setHighestOrder(true, order + 1);
}

engine::MenuItem* QMAlertWindow::getOkButton() const
{
    return m_okButton;
}

void QMAlertWindow::onEnter()
{
    CBaseLayer::onEnter();
    engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, touchPriority, true);
}

void QMAlertWindow::onExit()
{
    engine::Director::instance()->getTouchDispatcher()->removeDelegate(this);
    CBaseLayer::onExit();
}

bool QMAlertWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return m_closesByTouchBeside;
}

void QMAlertWindow::ccTouchMoved(engine::Touch*, engine::Event*) {}

void QMAlertWindow::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const engine::Node* const panel = getPanel();
    if (!m_closesByTouchBeside || !panel)
        return;
    const engine::Rect content({}, panel->getContentSize());
    if (!content.contains(panel->convertTouchToNodeSpace(touch)) && getLeavingIndex() != noButton)
        clickedButtonAtAtIndex(getLeavingIndex());
}

int QMAlertWindow::getLeavingIndex() const
{
    if (isOffered(m_closeButton))
        return AlertButtonClose;
    return isOffered(m_okButton) ? AlertButtonOk : noButton;
}

bool QMAlertWindow::respondToBackBtn()
{
    if (canRespondToBackBtnNow())
        clickedButtonAtAtIndex(getLeavingIndex());
    else
        showCantRespondTips();
    return true;
}

bool QMAlertWindow::canRespondToBackBtnNow()
{
    return getLeavingIndex() != noButton;
}

void QMAlertWindow::onMenuPressed(engine::Object* sender)
{
    Zentik::getEngine()->getAudioService()->playEffect("button_click.mp3");
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    const int index = item ? getIndex(item->getTag()) : noButton;
    if (index != noButton)
        clickedButtonAtAtIndex(index);
}

void QMAlertWindow::clickedButtonAtAtIndex(int index)
{
    const engine::Ref<QMAlertWindow> self(this);
    const engine::Ref<QMAlertWindowDelegate> delegate(m_delegate);
    if (delegate)
        delegate->clickedButtonAtIndex(index, this);
    if (m_isQueued)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}
