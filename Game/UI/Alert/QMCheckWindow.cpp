/*
 * Shows a confirmation with a check box, loaded from a layout, and reports the pressed button
 * together with the state of the box. The constructor loads the panel, setUI finds its parts by
 * tag, and the texts and the character are added to them. Buttons, touches and the back key meet
 * in clickedButtonAtAtIndex, which tells the delegate and then calls close. m_isClosing is set
 * once and blocks further answers while the "close" timeline plays; its end removes the window.
 */
#include "Game/UI/Alert/QMCheckWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <cstring>
#include <utility>

using engine::Node;

namespace
{
constexpr engine::Color3B green{0, 102, 0};
constexpr engine::Color3B brown{153, 51, 0};

// These numbers are looked up in the loaded layout, so they have to agree with the tags given
// there.
enum Tag
{
    TagClose = 0,
    TagCheckMark = 3,
    TagMenu = 10,
    TagOk = 12,
    TagCheckMenu = 13,
    TagTitle = 20,
    TagMessage = 21,
    TagCheckText = 22,
    TagCharacter = 30
};

// The place is a share of the area: {0.5, 0.6} in an area of 300 by 40 means 150, 24. A missing
// area or a null text yields no label, which lets a caller leave out a text.
engine::Label* addText(Node* area, const char* text, float size, const engine::Point& part,
                       const engine::Color3B& color)
{
    if (!area || !text)
        return nullptr;
    const engine::Size& box = area->getContentSize();
    const auto points = static_cast<int>(Zentik::getEngine()->getGraphicsContext()->adjustedFontSize(size));
    return addCaption(area, text, {"HelveticaNeue.ttf", points, color}, {box.width * part.x, box.height * part.y}, box);
}

// Gives null when the child is missing or is no menu. The panel itself must exist.
engine::Menu* findMenu(Node* panel, int tag)
{
    return dynamic_cast<engine::Menu*>(panel->childByTag(tag));
}
}

void QMCheckWindowLuaDelegate::clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked)
{
    // The script gets the index first, then the tick: the main button with a ticked box arrives as
    // 0 and true. The window isn't passed on.
    if (window)
        m_handler.call({engine::Integer::create(index), engine::Boolean::create(ticked)});
}

QMCheckWindow* QMCheckWindow::Show(int tag, const char* content, QMCheckWindowDelegate* delegate, const char* title,
                                   const char* checkText, const char* caption)
{
    QMCheckWindow* const window = engine::autoreleased(new QMCheckWindow(content, delegate, title, checkText, caption));
    window->setTag(tag);
    // Without a running scene the window is still returned, but it isn't on display.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(window);
    return window;
}

QMCheckWindow* QMCheckWindow::create(int tag, const char* content, int handler, const char* title,
                                     const char* checkText, const char* caption)
{
    // The window takes its own reference in its constructor, so the delegate outlives this local
    // one and goes with the window.
    const auto delegate = engine::Ref<QMCheckWindowLuaDelegate>::adopt(new QMCheckWindowLuaDelegate(handler));
    QMCheckWindow* const window = engine::autoreleased(new QMCheckWindow(content, delegate, title, checkText, caption));
    window->setTag(tag);
    return window;
}

QMCheckWindow::QMCheckWindow(const char* content, QMCheckWindowDelegate* delegate, const char* title,
                             const char* checkText, const char* caption)
    : m_delegate(delegate)
{
    if (!init())
        return;
    MaskLayer* const mask = MaskLayer::node();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask);

    Zentik::CLayoutManager* const layouts = Zentik::getEngine()->getLayoutManager();
    engine::AnimationManager* manager = nullptr;
    Node* const root = layouts->loadCCBILayout("checkBox.ccbi", this, &manager, true);
    auto* const panel = root ? dynamic_cast<Node*>(root->getChildren()->first()) : nullptr;
    // A failed load leaves a window with only its mask. The object is returned to the caller
    // nevertheless, so other methods have to cope with absent parts.
    if (!panel)
        return;
    // The second load below writes to the same variable, so the panel's manager must be stored
    // before that.
    m_animationManager = manager;
    root->setAnchorPoint({0, 0});
    root->setPosition(0, 0);
    addChild(root);
    setPanel(panel);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    // Needs the panel to be set already, and fills in the button and the character's holder used
    // further down.
    setUI();

    addText(panel->childByTag(TagTitle), title, 15, {0.5f, 0.5f}, green);
    m_message = addText(panel->childByTag(TagMessage), content, 13, {0.5f, 0.6f}, brown);
    m_checkText = addText(panel->childByTag(TagCheckText), checkText, 13, {1, 0.5f}, green);
    if (m_checkText)
    {
        // The anchor and the place are both at the right edge, so the text ends there and extends
        // to the left.
        m_checkText->setAnchorPoint({1, 0.5f});
        m_checkText->setHorizontalAlignment(engine::HorizontalAlignment::Right);
    }
    if (m_okButton)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
        menuItemAddFontAndSelected(caption, font.fontFile, font.size, m_okButton, true, true);
    }

    Node* const character = layouts->loadCCBILayout("panelui_vavuzu.ccbi", this, &manager, true);
    if (!character || !m_characterHolder)
        return;
    m_characterManager = manager;
    const engine::Size& holder = m_characterHolder->getContentSize();
    character->setPosition(holder.width / 2, holder.height / 2);
    // Scaled by width alone, which keeps the proportions: a holder of 120 and a character of 240
    // give 0.5.
    character->setScale(holder.width / character->getContentSize().width);
    m_characterHolder->addChild(character);
}

QMCheckWindow::~QMCheckWindow() = default;

void QMCheckWindow::setUI()
{
    const engine::MenuHandler pressed{this, &QMCheckWindow::onMenuPressed};
    if (const engine::Menu* const menu = findMenu(getPanel(), TagMenu))
    {
        m_okButton = dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(TagOk));
        m_closeButton = dynamic_cast<engine::MenuItem*>(menu->childByTag(TagClose));
        if (m_okButton)
            m_okButton->setTarget(pressed);
        if (m_closeButton)
            m_closeButton->setTarget(pressed);
    }
    m_characterHolder = getPanel()->childByTag(TagCharacter);
    // The box has a menu of its own, apart from the one with the two buttons.
    if (engine::Menu* const menu = findMenu(getPanel(), TagCheckMenu))
        m_checkBox = GameUtil::convertToToggle(menu, {});
}

void QMCheckWindow::hideCheckUI()
{
    // The box is only made invisible. It keeps its state, and an answer still reports it.
    for (Node* const node : {static_cast<Node*>(m_checkBox.get()), static_cast<Node*>(m_checkText.get()),
                             getPanel() ? getPanel()->childByTag(TagCheckMark) : nullptr})
        if (node)
            node->setVisible(false);
}

engine::Label* QMCheckWindow::getMsgLabel() const
{
    return m_message;
}

void QMCheckWindow::onEnter()
{
    // The HUD takes no notice of this window.
    CPanel::onEnter();
    startTouches(this, true);
    // Both managers report to this window, and either may be missing when a layout or its holder
    // wasn't found. onExit takes the delegates back.
    for (const auto& manager : {m_animationManager, m_characterManager})
        if (manager)
            manager->setDelegate(this);
}

void QMCheckWindow::onExit()
{
    stopTouches(this);
    for (const auto& manager : {m_animationManager, m_characterManager})
        if (manager)
            manager->setDelegate(nullptr);
    CPanel::onExit();
}

void QMCheckWindow::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<const Node*>(sender);
    if (item && item->getTag() == TagClose)
        clickedButtonAtAtIndex(AlertButtonClose);
    else if (item && item->getTag() == TagOk)
        clickedButtonAtAtIndex(AlertButtonOk);
}

void QMCheckWindow::clickedButtonAtAtIndex(int index)
{
    if (m_isClosing)
        return;
    // The delegate gets the window and may remove it, so the window and the delegate are both held
    // until close has been called.
    const engine::Ref<QMCheckWindow> self(this);
    const engine::Ref<QMCheckWindowDelegate> delegate = m_delegate;
    // An index other than 0 counts as ticked, and a layout without a box as not ticked.
    if (delegate)
        delegate->clickedButtonAtIndex(index, this, m_checkBox && m_checkBox->getSelectedIndex() != 0);
    close();
}

void QMCheckWindow::close()
{
    // A delegate may close the window itself; the call that follows in clickedButtonAtAtIndex then
    // ends here.
    if (std::exchange(m_isClosing, true))
        return;
    if (m_okButton)
        m_okButton->setEnabled(false);
    stopTouches(this);
    // Where the layout has no "close" timeline, no end would ever be reported, so the window goes
    // at once.
    if (m_animationManager && GameUtil::containsTimeline(m_animationManager, "close"))
        m_animationManager->runAnimationsForSequenceNamed("close");
    else
        removeFromParent();
}

// Gets the sequences of the panel and of the character without knowing whose they are. The name
// must not be null.
void QMCheckWindow::completedAnimationSequenceNamed(const char* name)
{
    if (!std::strcmp(name, "close"))
        return removeFromParent();
    // If the character's "open" ends while the panel is closing, going on would start the panel's
    // "idle" in the middle of "close". The test stands after the one for "close", since the flag
    // is set by then.
    if (m_isClosing)
        return;
    if (!std::strcmp(name, "open") && m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("idle");
    if (m_characterManager)
        m_characterManager->runAnimationsForSequenceNamed("idle");
}

bool QMCheckWindow::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // A touch during the closing timeline isn't taken, so it can't lead to a second answer.
    return !m_isClosing && CBaseLayer::ccTouchBegan(touch, event);
}

void QMCheckWindow::ccTouchEnded(engine::Touch*, engine::Event*)
{
    clickedButtonAtAtIndex(AlertButtonClose);
}

bool QMCheckWindow::respondToBackBtn()
{
    clickedButtonAtAtIndex(AlertButtonClose);
    return true;
}
