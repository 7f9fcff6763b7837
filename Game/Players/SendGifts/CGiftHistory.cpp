/*
 * Holds the one shared gift history, empties it, and decides by server time whether a special gift
 * may go.
 */
#include "Game/Players/SendGifts/CGiftHistory.h"

#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/Lasting.h"

CGiftHistory* CGiftHistory::shareInstance()
{
    static Zentik::Lasting<CGiftHistory> one;
    return one.get();
}

void CGiftHistory::purgeInstance()
{
    // The object is emptied in place, so pointers to it stay good.
    shareInstance()->clear();
}

bool CGiftHistory::canSendpecialGift(int id) const
{
    const auto found = m_specialGiftTimes.find(id);
    // A gift without an entry may go at once. With a stored time of 100, it may not at 99 but may
    // at 100.
    return found == m_specialGiftTimes.end() ||
           static_cast<int64_t>(QMGameStateController::getServerTime()) >= found->second;
}

void CGiftHistory::clear()
{
    *this = {};
}
