#include "Game/UI/Tip/TipUiUtils.h"

#include "Engine/Platform/NotBuiltYet.h"

TipUiUtils* TipUiUtils::getTip(const char*, int, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

TipUiUtils* TipUiUtils::getNPCTip(const char*, const char*, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

TipUiUtils* TipUiUtils::create(const char*, int, int, bool, int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void TipUiUtils::removeTip(const char*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::removeAllTips()
{
    NOT_BUILT_YET;
}

void TipUiUtils::gotoNeighbor(engine::Object*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::addCloseFirend(engine::Object*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::deleteTip(engine::Object*)
{
    NOT_BUILT_YET;
}

TipUiUtils::TipUiUtils()
{
    NOT_BUILT_YET;
}

TipUiUtils::TipUiUtils(const char*, int, float)
{
    NOT_BUILT_YET;
}

TipUiUtils::TipUiUtils(const char*, engine::MenuHandler, engine::MenuHandler, bool, int, const char*)
{
    NOT_BUILT_YET;
}

TipUiUtils::~TipUiUtils() = default;

void TipUiUtils::setHandlers(int, int)
{
    NOT_BUILT_YET;
}

void TipUiUtils::setTipLabelStr(const char*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::changeNpcNode(engine::Node*)
{
    NOT_BUILT_YET;
}

bool TipUiUtils::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void TipUiUtils::showAction(float)
{
    NOT_BUILT_YET;
}

void TipUiUtils::onTouchToRemove(engine::Object*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::removeAction()
{
    NOT_BUILT_YET;
}

void TipUiUtils::removeSelf()
{
    NOT_BUILT_YET;
}

void TipUiUtils::pressOkBtn(engine::Object*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::pressCancelBtn(engine::Object*)
{
    NOT_BUILT_YET;
}

void TipUiUtils::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
