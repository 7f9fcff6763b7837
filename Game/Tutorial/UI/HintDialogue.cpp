/*
 * The constructor stores the layout file and both texts; the other members, apart from the
 * defaulted destructor, run only the NOT_BUILT_YET marker. The setters leave the stored texts as
 * they were, and create() returns nullptr without reaching the constructor.
 */
#include "Game/Tutorial/UI/HintDialogue.h"

#include "Engine/Platform/NotBuiltYet.h"

HintDialogue* HintDialogue::create(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

HintDialogue::HintDialogue(const std::string& layoutFile, const std::string& message, const std::string& buttonText)
    : CBaseLayer("HintDialogue"), m_layoutFile(layoutFile), m_message(message), m_buttonText(buttonText)
{
}

HintDialogue::~HintDialogue() = default;

bool HintDialogue::init()
{
    NOT_BUILT_YET;
    return false;
}

void HintDialogue::setMessage(const std::string&)
{
    NOT_BUILT_YET;
}

void HintDialogue::setBtnText(const std::string&)
{
    NOT_BUILT_YET;
}

void HintDialogue::closeDialogue()
{
    NOT_BUILT_YET;
}

void HintDialogue::onEnter()
{
    NOT_BUILT_YET;
}

void HintDialogue::onExit()
{
    NOT_BUILT_YET;
}

void HintDialogue::willShow()
{
    NOT_BUILT_YET;
}

// Returns false, so the caller is told that the back button was not dealt with here.
bool HintDialogue::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool HintDialogue::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Returns a default-made handler bound to no method of this class; the control variant below does
// likewise.
engine::MenuHandler HintDialogue::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler HintDialogue::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void HintDialogue::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
