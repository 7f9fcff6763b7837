/*
 * Expand button shown over locked land, with its layout-file binding, touch hooks and script
 * calls. Apart from the defaulted destructor, the bodies hold only the NOT_BUILT_YET marker, with
 * an empty result where one is due. The handlers and the camera scale are set by inline methods in
 * the header, and no body here reads them.
 */
#include "Game/Map/Expansion/CMapExpandSFButton.h"

#include "Engine/Platform/NotBuiltYet.h"

CMapExpandSFButton* CMapExpandSFButton::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Before the body runs, the class initialisers have set the scale to 0 and left the handler map
// empty.
CMapExpandSFButton::CMapExpandSFButton()
{
    NOT_BUILT_YET;
}

// Destroys m_handlers and with it each ScriptHandler that was registered.
CMapExpandSFButton::~CMapExpandSFButton() = default;

// Reports failure by the cocos2d-x convention, so code that builds the button itself must check
// the result.
bool CMapExpandSFButton::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSFButton::onEnter()
{
    NOT_BUILT_YET;
}

void CMapExpandSFButton::onExit()
{
    NOT_BUILT_YET;
}

// An unclaimed touch: under cocos2d-x rules a targeted handler then hears no more of it.
bool CMapExpandSFButton::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSFButton::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CMapExpandSFButton::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CMapExpandSFButton::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CMapExpandSFButton::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Stores no node, so there is no pointer to release in the destructor.
bool CMapExpandSFButton::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSFButton::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CMapExpandSFButton::setDelegate(GameMapExpand*)
{
    NOT_BUILT_YET;
}

void CMapExpandSFButton::setCenterAreaBase(engine::Node*)
{
    NOT_BUILT_YET;
}

// Returned by value, so the caller owns the string, and empty braces make it an empty one.
std::string CMapExpandSFButton::getExpandTitle()
{
    NOT_BUILT_YET;
    return {};
}

void CMapExpandSFButton::executeScriptBlinkTile(bool)
{
    NOT_BUILT_YET;
}

// The default value of the argument stands in the header only; repeating it here would not
// compile.
void CMapExpandSFButton::scheduleShowPanel(float)
{
    NOT_BUILT_YET;
}

void CMapExpandSFButton::onExpandButtonPress(engine::Object*)
{
    NOT_BUILT_YET;
}
