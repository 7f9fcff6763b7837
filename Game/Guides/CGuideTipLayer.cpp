/*
 * Builds a speech panel with a text label and, when its layout loads, an animated character beside
 * it. Each new text goes through showText, which swaps the label, lets setFlipX place panel, label
 * and character, and then fades and shifts them. The position setters change that placement, so
 * they have to run after the text is set. Leaving ends in close, reached from the timer, from the
 * end of the "close" animation, or at once when there is no animation manager.
 */
#include "Game/Guides/CGuideTipLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

#include <string>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
CFontManager::fontConfig getFont()
{
    constexpr float size = 13;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The cast drops the fraction, so an adjusted size of 19.5 becomes 19.
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    return font;
}
}

CGuideTipLayer* CGuideTipLayer::create()
{
    return engine::make<CGuideTipLayer>();
}

CGuideTipLayer::~CGuideTipLayer()
{
    // The manager is reference counted and may outlive this layer. Clearing the delegate keeps it
    // from calling a destroyed object.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
}

// A layout that fails to load doesn't fail the layer: the panel is still added and the tip works
// without a character. m_pNPCNode and m_pAnimationManager then stay null, which the other methods
// check for.
bool CGuideTipLayer::init()
{
    if (!Layer::init())
        return false;
    loadTextureSheet("Guide.plist");
    engine::AnimationManager* animations = nullptr;
    if (Node* const figure =
            getApp()->getLayoutManager()->loadCCBILayout("panelui_vavuzu.ccbi", this, &animations, true))
    {
        m_pAnimationManager = animations;
        if (animations)
            animations->setDelegate(this);
        addFigure(figure);
    }
    addPanel();
    return true;
}

void CGuideTipLayer::addFigure(Node* figure)
{
    constexpr int inFrontOfPanel = 1; // in lessons it steps closer
    const Size& window = getContentSize();
    figure->setPosition(0.85f * window.width, 0.85f * window.height);
    addChild(figure, inFrontOfPanel);
    m_pNPCNode = figure;
}

void CGuideTipLayer::addPanel()
{
    const Size& window = getContentSize();
    m_pPanel = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_4.png");
    m_pPanel->setPosition(0.53f * window.width, 0.85f * window.height);
    addChild(m_pPanel);
    const Size& panel = m_pPanel->getContentSize();
    const CFontManager::fontConfig font = getFont();
    // The label is a child of the panel, so its position is measured in the panel and it moves
    // along when the panel is moved.
    m_pTipLabel = Label::create("", font.fontFile, static_cast<float>(font.size), {0.85f * panel.width, 0},
                                engine::HorizontalAlignment::Left);
    m_pTipLabel->setColor(font.color);
    m_pTipLabel->setPosition(0.52f * panel.width, 0.5f * panel.height);
    m_pPanel->addChild(m_pTipLabel);
}

// What it says

void CGuideTipLayer::setTip(const char* text, bool flipX)
{
    if (!text)
        engine::reportAssertion("Game/Guides/CGuideTipLayer", "setTip", 123, "no text");
    showText(text, flipX, false);
}

void CGuideTipLayer::setTipWhenNoGuide(const char* text, bool flipX)
{
    if (!text)
        engine::reportAssertion("Game/Guides/CGuideTipLayer", "setTipWhenNoGuide", 85, "no text");
    showText(text, flipX, true);
}

// Both kinds of tip end here. A null text keeps the old label, but the panel is still flipped and
// the character shown. The order matters: replaceText makes the label that setFlipX then places,
// and the fade has to run on that new label.
void CGuideTipLayer::showText(const char* text, bool flipX, bool isCentred)
{
    constexpr float fadeSeconds = 1;
    // Copied now, because replaceText drops the label that holds the old text.
    const std::string before = m_pTipLabel->getString();
    if (text)
        replaceText(text, isCentred);
    setFlipX(flipX);
    if (m_pNPCNode)
        m_pNPCNode->setVisible(true);
    // A tip from setTip outside guide mode ends here, without the fade and without the character's
    // step. Centred tips go on in either mode.
    if (!isCentred && !CGuideService::instance()->isInGuideMode())
        return;
    // Setting the same text again doesn't repeat the fade.
    if (text && before != text)
        for (Node* const node : {static_cast<Node*>(m_pPanel.get()), static_cast<Node*>(m_pTipLabel.get())})
            node->runAction(engine::FadeIn::create(fadeSeconds));
    const Size& window = getContentSize();
    // The step starts from the place setFlipX has just set, so repeated tips don't push the
    // character further each time. In a window 1000 high it goes from 850 down to 770.
    if (m_pNPCNode)
        m_pNPCNode->setPosition(m_pNPCNode->getPosition() + Point(0.05f * window.width, -0.08f * window.height));
}

// Puts a new caption in place of the old label, so a pointer to the earlier label must not be kept
// across this call.
void CGuideTipLayer::replaceText(const char* text, bool isCentred)
{
    const Size& panel = m_pPanel->getContentSize();
    m_pTipLabel->removeFromParent();
    m_pTipLabel = makeCaption(text, getFont(), {0.85f * panel.width, 0.9f * panel.height},
                              isCentred ? engine::HorizontalAlignment::Center : engine::HorizontalAlignment::Left);
    // This place lasts only for a flipped panel. Otherwise setFlipX, called next by showText,
    // moves the label again.
    m_pTipLabel->setPosition((isCentred ? 0.52f : 0.535f) * panel.width, (isCentred ? 0.5f : 0.52f) * panel.height);
    m_pPanel->addChild(m_pTipLabel);
}

// Where it stands

void CGuideTipLayer::setFlipX(bool flipX)
{
    const Size& window = getContentSize();
    const Size& panel = m_pPanel->getContentSize();
    m_pPanel->setFlipX(flipX);
    m_pPanel->setPosition((flipX ? 0.52f : 0.48f) * window.width, 0.87f * window.height);
    if (!flipX)
        m_pTipLabel->setPosition(0.465f * panel.width, 0.52f * panel.height);
    if (!m_pNPCNode)
        return;
    const float side = flipX ? -1 : 1;
    // The character's distance from the panel's position, to the left when flipped and to the
    // right otherwise. With a window 1000 wide, a panel 400 wide and a character 100 wide it is
    // 192 + 50 = 242. Flipped, the panel is at 520 and the character at 278; unflipped they are at
    // 480 and 722.
    const float distance = 0.48f * panel.width + 0.5f * m_pNPCNode->getContentSize().width;
    // Unflipped, the scale of -1 mirrors the character. This overwrites any other horizontal scale
    // it had.
    m_pNPCNode->setScaleX(-side);
    m_pNPCNode->setPosition(m_pPanel->getPosition().x + side * distance, 0.85f * window.height);
}

// Moves the panel and its label left and down from where they are, so a second call moves them
// again. The character keeps its place.
void CGuideTipLayer::adjustPosition()
{
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    m_pPanel->setPosition(m_pPanel->getPosition() - Point(screen->adjustedX(10), screen->adjustedY(15)));
}

// Keeps both x positions, and with them the side the character is on. The next tip calls setFlipX
// and brings both back to the top.
void CGuideTipLayer::adjustPositionToBottom()
{
    const float height = getContentSize().height;
    m_pPanel->setPosition(m_pPanel->getPosition().x, 0.12f * height);
    if (m_pNPCNode)
        m_pNPCNode->setPosition(m_pNPCNode->getPosition().x, 0.15f * height);
}

// Takes a height in this layer's coordinates, not a fraction, and gives it to panel and character
// alike. This also replaces the lower height that showText may have given the character.
void CGuideTipLayer::setTipPositionY(float y)
{
    m_pPanel->setPosition(m_pPanel->getPosition().x, y);
    if (m_pNPCNode)
        m_pNPCNode->setPosition(m_pNPCNode->getPosition().x, y);
}

// On and off the stage

void CGuideTipLayer::onEnter()
{
    CBaseLayer::onEnter();
    setKeyBack(false);
}

// When the time is over the layer closes directly, without the "close" animation that
// prepareToClose plays.
void CGuideTipLayer::setAutoClose(float seconds)
{
    schedule({this, &CGuideTipLayer::onTimeOver}, seconds);
}

void CGuideTipLayer::onTimeOver(float)
{
    close();
}

// The timer is taken off first. Removal comes last because it may free this layer.
void CGuideTipLayer::close()
{
    unschedule({this, &CGuideTipLayer::onTimeOver});
    removeFromParent();
}

// With a manager this only starts the animation, and completedAnimationSequenceNamed closes the
// layer when it ends. Without one nothing would report an end, so the layer closes at once.
void CGuideTipLayer::prepareToClose()
{
    if (m_pAnimationManager)
        m_pAnimationManager->runAnimationsForSequenceNamed("close");
    else
        close();
}

// Any sequence other than "close" is followed by "idle". As that includes "idle" itself, it
// repeats until another sequence is started.
void CGuideTipLayer::completedAnimationSequenceNamed(const char* name)
{
    if (!m_pAnimationManager)
        return;
    if (std::string_view(name) == "close")
        close();
    else
        m_pAnimationManager->runAnimationsForSequenceNamed("idle");
}

// Registers the class for scripts while static objects are initialised. Scripts call the methods
// by these strings, so changing one breaks the scripts that use it.
static const auto binding = engine::ScriptClass<CGuideTipLayer, engine::Layer>("Game", "CGuideTipLayer")
                                .function("create", &CGuideTipLayer::create)
                                .method("init", &CGuideTipLayer::init)
                                .method("setTip", &CGuideTipLayer::setTip)
                                .method("setTipWhenNoGuide", &CGuideTipLayer::setTipWhenNoGuide)
                                .method("setAutoClose", &CGuideTipLayer::setAutoClose)
                                .method("adjustPosition", &CGuideTipLayer::adjustPosition)
                                .method("adjustPositionToBottom", &CGuideTipLayer::adjustPositionToBottom)
                                .method("prepareToClose", &CGuideTipLayer::prepareToClose)
                                .method("setTipPositionY", &CGuideTipLayer::setTipPositionY)
                                .method("getPanel", &CGuideTipLayer::getPanel);
