/*
 * Builds an alert over a mask whose OK button stays disabled until the typed text contains a given
 * word, then reports the answer to a delegate. init derives its places from the background's
 * scaled size, and its order matters: message, menu, the fit between the two, then the word and
 * the field that depends on both. Once entered, the window is the field's delegate: it hands
 * keyboard events on to the field and, after an insert or a delete, compares the field's text with
 * the word. A press or the back key ends in answer, which tells the delegate and removes the
 * window.
 */
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"

#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Unicode.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr const char* inputFrame = "panel_searchpanel.png";

// onMenuPressed tells the buttons apart by their tags, and getIMEBKG uses the two background tags
// to find what addBackground and addTextField put into the panel.
enum Tag
{
    TagClose = 0,
    TagOk = 12,
    TagBackground = 99,
    TagMenu = 1000,
    TagInputBackground = 124881
};

// Parts of the background's size, from its middle.
constexpr Size messagePart{0.75f, 0.65f};
constexpr float messageAnchor = 0.4f;
constexpr float inputX = -0.15f;
constexpr float bottomRow = -0.27f;

float adjustedY(float y)
{
    return getApp()->getGraphicsContext()->adjustedY(y);
}
}

void QMAlertWindowWithIdentifying::Show(int tag, const char* message, QMAlertWindowDelegate* delegate,
                                        const char* caption, const char* secondCaption, const char* word)
{
    QMAlertWindowWithIdentifying* const window = create(message, delegate, caption, secondCaption, word);
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // Without a window or a running scene nothing is shown, and the caller gets no sign of it.
    if (window && scene)
        scene->addChild(window, BIGGER_ZORDER, tag);
}

QMAlertWindowWithIdentifying* QMAlertWindowWithIdentifying::create(const char* message, QMAlertWindowDelegate* delegate,
                                                                   const char* caption, const char* secondCaption,
                                                                   const char* word)
{
    return engine::make<QMAlertWindowWithIdentifying>(message, delegate, caption, secondCaption, word);
}

QMAlertWindowWithIdentifying::QMAlertWindowWithIdentifying()
{
    // Loading here and not in init pairs it with the destructor's unloading even when init gives
    // up halfway.
    getApp()->getTextureManager()->loadTextureSheet("neighbourCommunity.plist");
}

QMAlertWindowWithIdentifying::~QMAlertWindowWithIdentifying()
{
    getApp()->getTextureManager()->unloadTextureSheet("neighbourCommunity");
}

bool QMAlertWindowWithIdentifying::init(const char* message, QMAlertWindowDelegate* delegate, const char* caption,
                                        const char*, const char* word)
{
    if (!CBaseLayer::init())
        return false;
    MaskLayer* const mask = MaskLayer::node();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask);

    const Size size = addBackground();
    Label* const text = addMessage(message ? message : "", size);
    // addMenu sets m_okButton, which fitMessage measures and moves, so it has to come first.
    if (!addMenu(caption, size))
        return false;
    fitMessage(text, size);

    engine::AnimationManager* manager = nullptr;
    Node* const character = getApp()->getLayoutManager()->loadCCBILayout("panelui_vavuzu.ccbi", this, &manager, true);
    if (!character)
        return false;
    m_characterManager = manager;
    character->setPosition(-0.5f * size.width, 0.25f * size.height);
    getPanel()->addChild(character);

    // addTextField takes its length limit from the word, so the word is stored before the field is
    // made. A null word becomes an empty one, which leaves the button enabled from the start.
    m_word = GameUtil::getLowerCase(word ? word : "");
    if (!addTextField(size))
        return false;
    setOkButtonEnabled(m_word.empty());
    m_delegate = delegate;
    return true;
}

// What it shows

/// Answers the size on which all places depend.
Size QMAlertWindowWithIdentifying::addBackground()
{
    // Message, buttons, character and field hang on this one node and are placed from its origin.
    // movePanel can thus shift them together while the mask, a child of the window itself, stays
    // where it is.
    Node* const panel = Node::create();
    const Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel);
    setPanel(panel);
    Sprite* const background = makeSprite("neighbours_back.png");
    background->setScaleY(0.8f);
    panel->addChild(background, 0, TagBackground);
    const Size& size = background->getContentSize();
    // The content size leaves out the node's own scale, so it is multiplied in here: a picture of
    // 600 by 500 counts as 600 by 400.
    return {size.width * background->getScaleX(), size.height * background->getScaleY()};
}

Label* QMAlertWindowWithIdentifying::addMessage(const char* message, const Size& size)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    // On a background 800 wide the box is 600 wide and centred at 40, so it runs from -260 to 340
    // and leaves more room on the left, where the character goes.
    const Size box(messagePart.width * size.width, messagePart.height * size.height);
    const auto largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11));
    // The text is fitted to the same box and font that the label gets below; changing one without
    // the other would make the chosen size wrong.
    const int points = getApp()->getUIContext()->autofitString(message, box, font.fontFile, largest);
    Label* const label = Label::create(message, font.fontFile, static_cast<float>(points), box,
                                       engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    label->setColor(font.color);
    label->setAnchorPoint({0.5f, messageAnchor});
    label->setPosition(0.05f * size.width, 0);
    getPanel()->addChild(label);
    return label;
}

bool QMAlertWindowWithIdentifying::addMenu(const char* caption, const Size& size)
{
    MenuItemSprite* const closeButton = MenuItemSprite::create(
        makeSprite("button_close2.png"), makeSprite("button_close2_bl.png"), makeSprite("button_close2.png"));
    // The normal and the pressed picture are the same green one; the gray one shows while the word
    // is still missing.
    MenuItemSprite* const okButton = MenuItemSprite::create(
        makeSprite("button_green1.png"), makeSprite("button_green1.png"), makeSprite("button_gray1.png"));
    if (!closeButton || !okButton)
        return false;
    closeButton->setPosition(0.47f * size.width, 0.45f * size.height);
    okButton->setPosition(0.27f * size.width, bottomRow * size.height);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(closeButton, 0, TagClose);
    menu->addChild(okButton, 0, TagOk);
    for (MenuItemSprite* const item : {closeButton, okButton})
        item->setTarget({this, &QMAlertWindowWithIdentifying::onMenuPressed});
    getPanel()->addChild(menu, 0, TagMenu);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    m_okButton = okButton;
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, okButton, true, true);
    return true;
}

// Works with the box's full height, not with the lines the text really fills, so the outcome
// depends on the sizes of background and button only. It first lowers the button, then raises the
// message, and shrinks the message last.
void QMAlertWindowWithIdentifying::fitMessage(Label* message, const Size& size)
{
    const float height = messagePart.height * size.height;
    const float halfButton = m_okButton->getContentSize().height / 2;
    // How far the button's top edge reaches into the box. With a height of 400 and a button 60
    // high, the box ends 104 below the middle and the button starts at 78, so 26 overlap.
    float overlap = height * messageAnchor - (-bottomRow * size.height - halfButton);
    if (overlap <= 0)
        return;
    const float roomBelow = (0.5f + bottomRow) * size.height - halfButton - adjustedY(3);
    if (roomBelow > 0)
    {
        // The button takes all the room down to a small margin, not just what the overlap needs:
        // 59 in the same example, if adjustedY(3) is 3. The shift is remembered because the input
        // has to stay level with the button.
        m_okButton->setPositionY(m_okButton->getPositionY() - roomBelow);
        m_okShift = roomBelow;
    }
    overlap -= roomBelow;
    if (overlap <= 0)
        return;
    // What is left of the overlap must be gained by raising the message; this is how far its top
    // would then pass the background's edge.
    const float overTheTop = (1 - messageAnchor) * height - size.height / 2 + overlap + adjustedY(2);
    if (overTheTop > 0)
    {
        // Half of the excess is taken off the rise and the rest is won by scaling. With a button
        // 140 high, 47 remain and 5 go over the top, so the message rises by 44.5 and is scaled to
        // 218.5 / 260, about 0.84.
        overlap -= overTheTop / 2;
        message->setScale((height - overlap + adjustedY(3)) / height);
    }
    message->setPositionY(message->getPositionY() + overlap);
}

bool QMAlertWindowWithIdentifying::addTextField(const Size& size)
{
    Sprite* const background = makeSprite(inputFrame);
    background->setScaleX(0.5f);
    background->setPosition(inputX * size.width, bottomRow * size.height - m_okShift);
    getPanel()->addChild(background, 0, TagInputBackground);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    const auto points = static_cast<float>(font.size);
    constexpr int usualLength = 20;
    // A limit shorter than the word would make the button unreachable: a word of 26 characters
    // raises the limit to 26, one of 6 leaves it at 20.
    const int length = std::max(usualLength, engine::countCharacters(m_word)); // some translations are long
    CursorTextField* const field = CursorTextField::textFieldWithPlaceHolder(
        "", {0.7f * background->getContentSize().width, points + 10}, font.fontFile, points, length, -1000, false);
    if (!field)
        return false;
    // The field is the background's sibling, not its child, so the background's horizontal scale
    // doesn't squeeze the text and getIMEBKG can swap the background without losing the field.
    field->setPosition(background->getPosition());
    field->setColor(font.color);
    field->setCursorColor({166, 166, 166});
    getPanel()->addChild(field);
    m_textField = field;
    return true;
}

engine::NineSliceSprite* QMAlertWindowWithIdentifying::getIMEBKG()
{
    if (!getPanel())
        return nullptr;
    getPanel()->removeChildByTag(TagInputBackground);
    engine::NineSliceSprite* const background = engine::NineSliceSprite::createWithFrameName(inputFrame);
    const Node* const window = getPanel()->childByTag(TagBackground);
    if (!background || !window)
        return nullptr;
    const Size& frame = background->getContentSize();
    // Half the frame's width is what addTextField reaches by scaling; here it is a preferred size,
    // so the slices stretch and the corners keep their shape.
    background->setPreferredSize({frame.width / 2, frame.height});
    background->setPosition(inputX * window->getContentSize().width * window->getScaleX(),
                            bottomRow * window->getContentSize().height * window->getScaleY());
    getPanel()->addChild(background, 0, TagInputBackground);
    return background;
}

void QMAlertWindowWithIdentifying::removeTextField()
{
    if (m_textField)
        m_textField->removeFromParent();
    // From here on the keyboard handlers find no field, and inserting or deleting answers false.
    m_textField = nullptr;
}

// Coming and going

void QMAlertWindowWithIdentifying::onEnter()
{
    CBaseLayer::onEnter();
    // The delegates are set on entering and taken back in onExit, so neither the field nor the
    // character calls a window that is off the stage.
    if (m_textField)
        m_textField->setDelegate(this);
    if (m_characterManager)
        m_characterManager->setDelegate(this);
}

void QMAlertWindowWithIdentifying::onExit()
{
    if (m_textField)
        m_textField->setDelegate(nullptr);
    if (m_characterManager)
        m_characterManager->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void QMAlertWindowWithIdentifying::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name ? name : "";
    // The end of "idle" starts "idle" again, which keeps the character moving for as long as the
    // window is shown.
    if (m_characterManager && (sequence == "open" || sequence == "idle"))
        m_characterManager->runAnimationsForSequenceNamed("idle");
}

// The answer

void QMAlertWindowWithIdentifying::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<const Node*>(sender);
    if (item && item->getTag() == TagOk)
        answer(AlertButtonOk);
    else if (item && item->getTag() == TagClose)
        answer(AlertButtonClose);
}

bool QMAlertWindowWithIdentifying::respondToBackBtn()
{
    answer(AlertButtonClose);
    return true;
}

void QMAlertWindowWithIdentifying::answer(int index)
{
    // The delegate may drop the window during its call; this reference keeps it alive until
    // removeFromParent has run.
    const engine::Ref<QMAlertWindowWithIdentifying> self(this);
    // The delegate is held weakly, so it may be gone by now. The window closes all the same.
    if (const engine::Ref<QMAlertWindowDelegate> delegate = m_delegate.get())
        delegate->clickedButtonAtIndex(index, nullptr);
    removeFromParent();
}

// The word

void QMAlertWindowWithIdentifying::setOkButtonEnabled(bool enabled)
{
    if (m_okButton)
        m_okButton->setEnabled(enabled);
}

void QMAlertWindowWithIdentifying::onTextChanged(const char* text)
{
    // For the word "delete", "Please DELETE" enables the button and "delet" disables it again. An
    // empty word is found in any text.
    setOkButtonEnabled(GameUtil::getLowerCase(text ? text : "").find(m_word) != std::string::npos);
}

bool QMAlertWindowWithIdentifying::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    if (!m_textField)
        return false;
    // The field handles the key first, so that the input read afterwards already reflects it.
    const bool isHandled = m_textField->onTextFieldInsertText(field, text, length);
    onTextChanged(m_textField->getInput().c_str());
    return isHandled;
}

bool QMAlertWindowWithIdentifying::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    if (!m_textField)
        return false;
    const bool isHandled = m_textField->onTextFieldDeleteBackward(field, deleted, length);
    onTextChanged(m_textField->getInput().c_str());
    return isHandled;
}

/// The panel makes room for the keyboard.
void QMAlertWindowWithIdentifying::movePanel(float heightPart)
{
    const Size window = engine::Director::instance()->getWindowSize();
    // The target is absolute, so a repeated attach doesn't lift the panel further. In a window
    // 1000 high its middle goes from 500 to 700, and back to 500 when the keyboard leaves.
    getPanel()->runAction(engine::MoveTo::create(0.15f, {window.width / 2, heightPart * window.height}));
}

bool QMAlertWindowWithIdentifying::onTextFieldAttachWithIME(engine::TextField* field)
{
    const bool isHandled = m_textField && m_textField->onTextFieldAttachWithIME(field);
    movePanel(0.7f);
    return isHandled;
}

bool QMAlertWindowWithIdentifying::onTextFieldDetachWithIME(engine::TextField* field)
{
    const bool isHandled = m_textField && m_textField->onTextFieldDetachWithIME(field);
    movePanel(0.5f);
    return isHandled;
}
