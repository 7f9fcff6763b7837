/*
 * Shows a character with a speech box and one button, over a mask that lies beneath the panel. The
 * button, the back key and the waiting time all use one timer that ends in close(), which calls
 * the script handler, then the delegate, and removes the panel. The character must be settled
 * before init(), since the figure and the places of the parts depend on it. The running tutorial
 * is updated by the destructor and not by close(), so it goes on only when the last reference to
 * the panel is gone.
 */
#include "Game/Guides/CGuideIntroductionLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int menuTag = 100;

/// Where a character stands, as parts of the window.
Point getPlaceOf(GuideIntorNPCType npc)
{
    switch (npc)
    {
    case NPCType_GrandMa:
        return {0.2f, 0.38f};
    case NPCType_GrandPa:
        return {0.2f, 0.43f};
    case NPCType_Girl:
        return {0.2f, 0.42f};
    default:
        return {0.2f, 0.35f};
    }
}

Node* createFigure(GuideIntorNPCType npc)
{
    switch (npc)
    {
    case NPCType_GrandMa:
        return FX::createGrandmaAnimation();
    case NPCType_GrandPa:
        return FX::createGrandPa0();
    case NPCType_Girl:
        return FX::createGirlAnimation();
    // Means the boy in practice, because init() replaces NPCType_None before it asks for a figure.
    default:
        return FX::createBoyAnimationV2(false);
    }
}
}

CGuideIntroductionLayer* CGuideIntroductionLayer::create(bool grandPa)
{
    auto* const panel = new CGuideIntroductionLayer(grandPa);
    return engine::autoreleased(panel, panel->init());
}

CGuideIntroductionLayer* CGuideIntroductionLayer::createWithNPC(GuideIntorNPCType npc)
{
    auto* const panel = new CGuideIntroductionLayer(false);
    panel->setNPC(npc);
    return engine::autoreleased(panel, panel->init());
}

CGuideIntroductionLayer::CGuideIntroductionLayer(bool grandPa) : m_bGrandPa(grandPa) {}

CGuideIntroductionLayer::~CGuideIntroductionLayer()
{
    unloadTextureSheet("task");
    unloadTextureSheet("Guide");
    CGuideService* const guide = CGuideService::instance();
    // Outside the tutorial there are no lessons to update, and the panel just goes away.
    CGuideLayer* const lessons = guide->isInGuideMode() ? guide->getGuideLayer() : nullptr;
    if (!lessons)
        return;
    // Step 0 marks the first panel of the tutorial. The step is read before updateStep(), which
    // may store a new one.
    if (guide->getGuideStep() == 0)
        CGuideStatistics::trackEvent("start_tutorial", guide->getStoryType(), false, false);
    lessons->updateStep();
}

bool CGuideIntroductionLayer::init()
{
    if (!Layer::init())
        return false;
    loadTextureSheet("task.plist");
    loadTextureSheet("Guide.plist");
    setPanel(this);
    // The flag counts only while no character is set, so one chosen through createWithNPC() is
    // kept.
    if (m_eNPC == NPCType_None)
        m_eNPC = m_bGrandPa ? NPCType_GrandPa : NPCType_Boy;
    addSpeechBox();
    addButton();
    if (Node* const figure = createFigure(m_eNPC))
    {
        figure->setPosition(partOfWindow(getPlaceOf(m_eNPC)));
        addChild(figure);
    }
    return true;
}

// Turns parts into a position in this layer: {0.2, 0.38} in a layer of 960 by 640 gives 192 and
// 243.2.
Point CGuideIntroductionLayer::partOfWindow(const Point& part) const
{
    return {part.x * getContentSize().width, part.y * getContentSize().height};
}

void CGuideIntroductionLayer::addSpeechBox()
{
    Sprite* const box = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_5.png");
    const Size& size = box->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The label starts empty, but its area is fixed here at nine tenths of the box: 360 by 90 for
    // a box of 400 by 100. setNPCHint() later fits the text to this area.
    m_pHintLabel =
        engine::Label::create("", font.fontFile, static_cast<float>(font.size), {0.9f * size.width, 0.9f * size.height},
                              engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    m_pHintLabel->setColor(font.color);
    m_pHintLabel->setPosition(0.52f * size.width, 0.55f * size.height);
    box->addChild(m_pHintLabel);
    box->setPosition(partOfWindow({m_bGrandPa ? 0.57f : 0.55f, 0.28f}));
    addChild(box);
}

void CGuideIntroductionLayer::addButton()
{
    constexpr int fontSize = 13;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    m_pButton = MenuItemLabelImage::create("", font.fontFile, static_cast<float>(font.size),
                                           textures->spriteWithFrameNameSafe("button_green4.png"),
                                           textures->spriteWithFrameNameSafe("button_green4.png"), nullptr,
                                           {this, &CGuideIntroductionLayer::onButtonPressed});
    m_pButton->setTextColor({255, 255, 255});
    m_pButton->setTag(0);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(m_pButton);
    // The button is given no position of its own, so placing the menu is what places the button.
    menu->setPosition(partOfWindow({m_eNPC == NPCType_GrandPa ? 0.57f : 0.55f, 0.16f}));
    addChild(menu, 0, menuTag);
}

void CGuideIntroductionLayer::setNPCHint(const char* text)
{
    // A null text leaves the earlier one in place.
    if (!text || !m_pHintLabel)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The fitting starts from the body font's size and not from the label's present one, so a
    // short text that follows a long one is not held to the smaller size.
    m_pHintLabel->setFontSize(static_cast<float>(
        getApp()->getUIContext()->autofitString(text, m_pHintLabel->getDimensions(), font.fontFile, font.size)));
    m_pHintLabel->setString(text);
}

void CGuideIntroductionLayer::setButtonText(const char* text)
{
    if (text && m_pButton)
        m_pButton->setTextString(text, 0);
}

// The end

void CGuideIntroductionLayer::setAutoClose(float seconds)
{
    // Every wait uses the same callback, whether it is the 30 seconds of onEnter() or the 0.1 of
    // willClose(), so one unschedule() in close() ends it.
    schedule({this, &CGuideIntroductionLayer::onTimeOver}, seconds);
}

void CGuideIntroductionLayer::onButtonPressed(engine::Object*)
{
    playClick();
    // Closing is put off, so the panel is not taken down from within its own button's callback.
    willClose();
}

void CGuideIntroductionLayer::willClose(float)
{
    constexpr float delay = 0.1f;
    setAutoClose(delay);
}

void CGuideIntroductionLayer::onTimeOver(float)
{
    close();
}

void CGuideIntroductionLayer::close()
{
    // The delegate may take the panel away.
    const engine::Ref<CGuideIntroductionLayer> self(this);
    // The timer would repeat, and a panel that someone still holds would be closed a second time.
    unschedule({this, &CGuideIntroductionLayer::onTimeOver});
    // The script and then the delegate are told before this function removes the panel. Both may
    // run code that shows something new.
    m_nScriptHandler.call();
    if (m_pGuideDelegate)
        m_pGuideDelegate->guideButtonPressed();
    // If nothing else holds the panel, self is now the last reference, and the destructor with its
    // update of the lessons runs on return.
    removeFromParent();
}

// Takes the same delayed way as the button, without the click sound, and reports the key as
// handled.
bool CGuideIntroductionLayer::respondToBackBtn()
{
    willClose();
    return true;
}

void CGuideIntroductionLayer::registerScriptHandler(int handler)
{
    m_nScriptHandler.reset(handler);
}

void CGuideIntroductionLayer::unregisterScriptHandler()
{
    m_nScriptHandler.reset();
}

void CGuideIntroductionLayer::onEnter()
{
    constexpr float patience = 30;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    setMask(mask);
    // The mask becomes a sibling of the panel, one step lower in z order, so that it covers what
    // lies behind but not the panel itself. A panel without a parent uses the game scene.
    Node* const ground = getParent() ? getParent() : GameScene::sharedInstance();
    ground->addChild(mask, getZOrder() - 1);
    setAutoClose(patience);
    willShow();
    CBaseLayer::onEnter();
}

void CGuideIntroductionLayer::onExit()
{
    // As a sibling the mask does not leave with the panel and has to be removed here.
    if (getMask())
        getMask()->removeFromParent();
    CBaseLayer::onExit();
}

// Scripts get two forms of create: one without arguments, which shows the boy, and one with a
// number, which is ignored, followed by the flag for grandpa.
static const auto binding =
    engine::ScriptClass<CGuideIntroductionLayer, engine::Layer>("Game", "CGuideIntroductionLayer")
        .function("create", [] { return CGuideIntroductionLayer::create(); })
        .function("create", [](int, bool grandPa) { return CGuideIntroductionLayer::create(grandPa); })
        .function("createWithNPC", &CGuideIntroductionLayer::createWithNPC)
        .method("setNPC", &CGuideIntroductionLayer::setNPC)
        .method("init", engine::overload<>(&CGuideIntroductionLayer::init))
        .method("onEnter", &CGuideIntroductionLayer::onEnter)
        .method("setNPCHint", &CGuideIntroductionLayer::setNPCHint)
        .method("setButtonText", &CGuideIntroductionLayer::setButtonText)
        .method("setAutoClose", &CGuideIntroductionLayer::setAutoClose)
        .method("registerScriptHandler", &CGuideIntroductionLayer::registerScriptHandler)
        .method("unregisterScriptHandler", &CGuideIntroductionLayer::unregisterScriptHandler);

static const auto characters = engine::ScriptGlobals("Game")
                                   .constant("NPCType_None", NPCType_None)
                                   .constant("NPCType_Boy", NPCType_Boy)
                                   .constant("NPCType_Girl", NPCType_Girl)
                                   .constant("NPCType_GrandPa", NPCType_GrandPa)
                                   .constant("NPCType_GrandMa", NPCType_GrandMa);
