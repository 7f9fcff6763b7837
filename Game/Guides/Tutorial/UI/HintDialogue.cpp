/*
 * Shows a message and, where the layout has one, a button, and reports on the tutorial channel
 * what happens to them. Loading the layout hands over the label and the button, which init() then
 * fills with the texts. onEnter() plays "open", and the end of that sequence sends "hint_open";
 * closeDialogue() plays "close", and its end closes the panel and sends "hint_close". The dialogue
 * does not act on its button itself but leaves that to whoever hears the message.
 */
#include "Game/Guides/Tutorial/UI/HintDialogue.h"

#include "Engine/Menu/ControlButton.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/Captions.h"

#include <cmath>
#include <string_view>

HintDialogue* HintDialogue::create(const std::string& layoutFile, const std::string& message,
                                   const std::string& buttonText)
{
    auto* const dialogue = new HintDialogue(layoutFile, message, buttonText);
    return engine::autoreleased(dialogue, dialogue->init());
}

HintDialogue::HintDialogue(const std::string& layoutFile, const std::string& message, const std::string& buttonText)
    : CBaseLayer("HintDialogue"), m_layoutFile(layoutFile), m_message(message), m_buttonText(buttonText)
{
}

HintDialogue::~HintDialogue() = default;

bool HintDialogue::init()
{
    if (!CBaseLayer::init())
        return false;
    // Loaded before the layout, whose nodes may use its images; onExit() unloads it.
    loadTextureSheet("Guide_zedavav.plist");
    engine::AnimationManager* animations = nullptr;
    engine::Node* const root = getApp()->getLayoutManager()->loadCCBILayout(m_layoutFile.c_str(), this, &animations);
    if (!root || !animations)
        return false;
    m_animations = animations;
    setPanel(root);
    addChild(root);
    // The texts can be shown only now, because loading the layout has set m_label and m_button
    // through onAssignCCBMemberVariable().
    setMessage(m_message);
    setBtnText(m_buttonText);
    if (engine::Label* const title = m_button ? m_button->titleLabel() : nullptr)
    {
        // The fraction is cut off before the size is adjusted: 24.6 goes in as 24.
        title->setFontSize(getApp()->getGraphicsContext()->adjustedFontSize(std::trunc(title->getFontSize())));
        setLetterColor(*title, title->getColor());
    }
    return true;
}

void HintDialogue::setMessage(const std::string& message)
{
    m_message = message;
    // Without a label in the layout the text is only stored.
    if (m_label)
        m_label->setString(message);
}

void HintDialogue::setBtnText(const std::string& text)
{
    m_buttonText = text;
    if (m_button)
        m_button->setTitle(text);
}

void HintDialogue::onEnter()
{
    CBaseLayer::onEnter();
    // Set before willShow() starts "open", since the end of that sequence has to arrive here for
    // "hint_open" to be sent.
    m_animations->setDelegate(this);
    willShow();
}

void HintDialogue::willShow()
{
    m_animations->runAnimationsForSequenceNamed("open");
    panelCenter();
}

void HintDialogue::onExit()
{
    CBaseLayer::onExit();
    m_animations->setDelegate(nullptr);
    unloadTexture("Guide_zedavav");
    // Sent whichever way the dialogue leaves the scene, even if "close" was never played.
    TutorialMessage::send("hint_on_exit");
}

void HintDialogue::closeDialogue()
{
    // The panel stays until this sequence has ended; completedAnimationSequenceNamed() closes it
    // then.
    m_animations->runAnimationsForSequenceNamed("close");
}

void HintDialogue::completedAnimationSequenceNamed(const char* name)
{
    // Closing the panel, or a listener that hears the message, may release the dialogue. This
    // reference keeps it alive until the method returns.
    const engine::Ref<HintDialogue> self(this);
    const std::string_view sequence = name;
    if (sequence == "open")
        TutorialMessage::send("hint_open");
    else if (sequence == "close")
    {
        close();
        TutorialMessage::send("hint_close");
    }
}

/// Only the tutorial closes it.
bool HintDialogue::respondToBackBtn()
{
    return TutorialService::sharedInstance()->isExecuting();
}

void HintDialogue::onButtonClick(engine::Object*, unsigned)
{
    playClick();
    // The dialogue stays open: SeniorLevelCommand, for one, closes it when it hears this.
    TutorialMessage::send("hint_on_click");
}

bool HintDialogue::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    // As a string_view the name is compared by its text; two plain pointers would be compared by
    // address.
    const std::string_view member = name;
    if (member == "label")
        takeMember(m_label, node, name);
    else if (member == "button")
        takeMember(m_button, node, name);
    else
        return false;
    return true;
}

engine::MenuHandler HintDialogue::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    // The layout's button is a control, not a menu item, so its handler comes from the method
    // below.
    return {};
}

engine::ControlHandler HintDialogue::onResolveCCBCCControlSelector(engine::Object*, const char* name)
{
    // The name has to match the one in the layout exactly; any other gets an empty handler.
    if (std::string_view(name) != "onButtonClick")
        return {};
    return {this, &HintDialogue::onButtonClick};
}
