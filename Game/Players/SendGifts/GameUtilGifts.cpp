/*
 * Gives the rest of the game and its scripts single calls for gift requests. Each builds a new
 * request from its arguments and hands it to the game state controller, keeping no pointer to it.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Game/Players/Inbox/Requests/SendGift.h"
#include "Game/Players/SendGifts/GetHistoryIds.h"
#include "Game/Players/SendGifts/SendAllGift.h"
#include "Game/Session/GameState/QMGameStateController.h"

void GameUtil::sendGiftWithMessage(const char* receivers, const char* giftId, const char* wishIds, const char* giftType,
                                   const char* message, bool notify)
{
    QMGameStateController::instance()->syncWebService(
        new SendGift(receivers, giftId, wishIds, giftType, message, notify));
}

void GameUtil::sendGiftWithGiftType(engine::Array* receivers, const char* giftId, const char* giftType, bool notify)
{
    QMGameStateController::instance()->syncWebService(new SendAllGift(receivers, giftId, giftType, notify));
}

// The handler is called only if the named panel is open when the reply is processed.
void GameUtil::getGiftHistoryWithScriptHandler(const char* panelName, int handler)
{
    QMGameStateController::instance()->syncWebService(new GetHistoryIds(panelName, handler));
}
