/*
 * Methods of a list cell for farm signs and of the shadow layer beside it, each built on
 * NOT_BUILT_YET except the defaulted destructor. Where a result is due, it is the empty one: null,
 * false or a default size.
 */
#include "Game/Setting/SignListCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Returns null, so a caller must test the result before using it as a node.
CellShadowLayer* CellShadowLayer::create(const engine::Color4B&, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CellShadowLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CellShadowLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CellShadowLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CellShadowLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

SignListCell* SignListCell::create(CSettingChangeNameLayer*, int, bool, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

SignListCell::SignListCell()
{
    NOT_BUILT_YET;
}

SignListCell::~SignListCell() = default;

// False is the failure result of init, in keeping with create, which returns null.
bool SignListCell::init(CSettingChangeNameLayer*, int, bool, int, int)
{
    NOT_BUILT_YET;
    return false;
}

void SignListCell::setSelect(bool)
{
    NOT_BUILT_YET;
}

void SignListCell::setTemplateCell(engine::Node*)
{
    NOT_BUILT_YET;
}

engine::Size SignListCell::getTemplateCellSize()
{
    NOT_BUILT_YET;
    return {};
}

void SignListCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool SignListCell::copyTemplate()
{
    NOT_BUILT_YET;
    return false;
}

void SignListCell::onMenuSelect(engine::Object*)
{
    NOT_BUILT_YET;
}

void SignListCell::onFarmSignChanged(int)
{
    NOT_BUILT_YET;
}
