/*
 * Ties one balloon context to the timer, the request and the payment that work on it.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Balloon/RCBalloonContext.h"

/// Sends the balloon with a present, and hands the present out.
class RCBalloonController : public engine::Object
{
public:
    void ShowRCBalloonIfNeed(float);
    bool checkNeedShowRCBalloon();
    void startRCBalloonCountDown();
    void showRCBalloon(float);
    void endRCBalloonCountDown();
    void requestRCBalloonReward();
    bool rewardIsReady();
    void RCBalloonAddReward();
    // Points into the controller: it is never null, and mustn't be deleted or kept longer than the
    // controller lives.
    RCBalloonContext* getRCBalloonContext() { return &m_context; }
    bool getHaveTouched() const { return m_haveTouched; }
    void setHaveTouched(bool touched) { m_haveTouched = touched; }

private:
    RCBalloonContext m_context;
    bool m_haveTouched = false;
};
