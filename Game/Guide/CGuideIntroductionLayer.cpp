/*
 * An introduction panel with a hint, a button, an optional timed close and a script handler. Three
 * factories offer default settings, a priority with a grandpa flag, or an NPC type, and each gives
 * null. The constructor is the one place here that stores anything.
 */
#include "Game/Guide/CGuideIntroductionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideIntroductionLayer* CGuideIntroductionLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideIntroductionLayer* CGuideIntroductionLayer::create(int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideIntroductionLayer* CGuideIntroductionLayer::createWithNPC(GuideIntorNPCType)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Only records the two settings and builds no content. The members are initialized in the order
// the class declares them, whatever the order of this list.
CGuideIntroductionLayer::CGuideIntroductionLayer(int menuPriority, bool grandPa)
    : m_nMenuPriority(menuPriority), m_bGrandPa(grandPa)
{
}

CGuideIntroductionLayer::~CGuideIntroductionLayer() = default;

bool CGuideIntroductionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideIntroductionLayer::setNPCHint(const char*)
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::setButtonText(const char*)
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::setAutoClose(float)
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::willClose()
{
    NOT_BUILT_YET;
}

// The integer is not stored, so unregisterScriptHandler has nothing to release.
void CGuideIntroductionLayer::registerScriptHandler(int)
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::unregisterScriptHandler()
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::onExit()
{
    NOT_BUILT_YET;
}

void CGuideIntroductionLayer::close()
{
    NOT_BUILT_YET;
}

bool CGuideIntroductionLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}
