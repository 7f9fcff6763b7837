/*
 * Defines the part of CTaskDetailLayer that deals with subtask buttons, jumps and material tips.
 */
#include "Game/Task/UI/CTaskDetailLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskDetailLayer::onSubTaskMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::closeAndGoto(engine::Node*)
{
    NOT_BUILT_YET;
}

// The text is a literal that lives as long as the program, so callers must not free it.
const char* CTaskDetailLayer::getMaterialId(int) const
{
    NOT_BUILT_YET;
    return "";
}

CMaterialTapTipsLayer* CTaskDetailLayer::getMaterialTapTipsLayer(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Like getMaterialTapTipsLayer, it can give null, so test before positioning the tip.
CMaterialTapTipsLayer* CTaskDetailLayer::popTips(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTaskDetailLayer::adjustTapTipsPosition(CMaterialTapTipsLayer*, engine::Touch*)
{
    NOT_BUILT_YET;
}
