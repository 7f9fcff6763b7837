/*
 * Defines the status display of the token store: token labels, countdown and refresh panel. The
 * MysteryShopLayer passed to the constructor or setLayer isn't stored, and the two label getters
 * for nodes return null. Updates such as tokenChanged and updateCountingDownLabel therefore have
 * no label to act on here.
 */
#include "Game/Store/TokenStore/CMysteryStatus.h"

#include "Engine/Platform/NotBuiltYet.h"

CMysteryStatus::CMysteryStatus(MysteryShopLayer*)
{
    NOT_BUILT_YET;
}

void CMysteryStatus::setLayer(MysteryShopLayer*)
{
    NOT_BUILT_YET;
}

void CMysteryStatus::initTokenLabel(engine::Node*)
{
    NOT_BUILT_YET;
}

void CMysteryStatus::initCountingDownLabel(engine::Node*, float, bool)
{
    NOT_BUILT_YET;
}

void CMysteryStatus::updateCountingDownLabel()
{
    NOT_BUILT_YET;
}

// An empty string for every input, not the input itself, so a label filled from it shows no text.
std::string CMysteryStatus::getTimeStr(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

void CMysteryStatus::layoutGeneralRefreshPanel()
{
    NOT_BUILT_YET;
}

void CMysteryStatus::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CMysteryStatus::showTips(bool)
{
    NOT_BUILT_YET;
}

engine::Node* CMysteryStatus::getCountingDownBG()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryStatus::tokenChanged(int, int)
{
    NOT_BUILT_YET;
}

// Null for every id, so test the label before setting a text on it.
engine::Label* CMysteryStatus::tokenLabelById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
