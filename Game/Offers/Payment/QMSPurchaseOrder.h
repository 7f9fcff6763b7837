#pragma once

#include <cstdint>
#include <string>

/// One purchase, from the player's press until the game server has confirmed it.
struct QMSPurchaseOrder
{
    std::string orderId; ///< the game's own
    std::string iapId;   ///< the item
    std::string sdkOrderId;
    std::string storeId; ///< what the purchase is for beside its item
    std::string buyer;   ///< the player's id, when it is known
    int32_t verifyCount = 0;
    int64_t nextVerifyTime = 0; ///< server time, 0 for none
    bool isTakenOver = false;   ///< left over from an earlier start
    bool isFromHere = false;    ///< this start began it, so that nobody can have delivered it before
    bool isPaid = false;
    int32_t status = -1; ///< the game server's last answer
    bool isAnswered = false;
    bool isConfirmed = false; ///< and waits to be delivered

    void clear() { *this = QMSPurchaseOrder(); }
};
