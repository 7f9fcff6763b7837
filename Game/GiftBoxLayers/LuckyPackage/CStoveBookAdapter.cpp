/*
 * Keeps a set of rewards for an alert window. The constructor fills m_rewards, while the two
 * window methods run the NOT_BUILT_YET macro.
 */
#include "Game/GiftBoxLayers/LuckyPackage/CStoveBookAdapter.h"
#include "Engine/Platform/NotBuiltYet.h"

CStoveBookAdapter::CStoveBookAdapter(const std::vector<rewardItem>& rewards) : m_rewards(rewards) {}

bool CStoveBookAdapter::showAlertWindow()
{
    NOT_BUILT_YET;
    return false;
}

void CStoveBookAdapter::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
