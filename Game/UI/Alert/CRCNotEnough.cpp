#include "Game/UI/Alert/CRCNotEnough.h"

#include "Engine/Platform/NotBuiltYet.h"

CRCNotEnough* CRCNotEnough::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CRCNotEnough::CRCNotEnough(int)
{
    NOT_BUILT_YET;
}

CRCNotEnough::~CRCNotEnough() = default;

bool CRCNotEnough::init()
{
    NOT_BUILT_YET;
    return false;
}

void CRCNotEnough::onUserAuth(bool)
{
    NOT_BUILT_YET;
}

void CRCNotEnough::onEnter()
{
    NOT_BUILT_YET;
}

void CRCNotEnough::onExit()
{
    NOT_BUILT_YET;
}

bool CRCNotEnough::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CRCNotEnough::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CRCNotEnough::initLabels()
{
    NOT_BUILT_YET;
}

void CRCNotEnough::initHeader()
{
    NOT_BUILT_YET;
}

void CRCNotEnough::initMenus()
{
    NOT_BUILT_YET;
}

engine::MenuItem* CRCNotEnough::addTextButton(const char*, const char*, const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CRCNotEnough::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CRCNotEnough::buyRc()
{
    NOT_BUILT_YET;
}

void CRCNotEnough::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
