/*
 * Handles the choice made for a tapped item, from the panel of operations to the alert's answer.
 * The bodies run the NOT_BUILT_YET marker and keep no selected node.
 */
#include "Game/AreaCombine/CCombineDisplayPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

void CCombineDisplayPanel::showOperPanel(int, int, int, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::operPanelCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::setSelectedNode(engine::Node*)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::processBuyingMysteryItem()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
