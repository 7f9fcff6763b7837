#include "Engine/Script/ScriptClass.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Task/UI/CTaskTableLayer.h"

static const auto hudBinding = engine::ScriptClass<HUDLayer, engine::Layer>("Game", "HUDLayer")
                                   .method("menuCallback", &HUDLayer::menuCallback)
                                   .method("getTaskTableLayer", &HUDLayer::getTaskTableLayer);

static const auto columnBinding =
    engine::ScriptClass<CTaskTableLayer, engine::Layer>("Game", "CTaskTableLayer")
        .method("isExpanded", [](CTaskTableLayer& column) { return column.getVisibility() == VisibilityExpand; })
        .method("setExpanded", [](CTaskTableLayer& column, bool isExpanded)
                { column.setVisiblity(isExpanded ? VisibilityExpand : VisibilityCollapse); });
