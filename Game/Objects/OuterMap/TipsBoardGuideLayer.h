#pragma once

#include "Engine/Scene/Layer.h"

class TipsBoard;

/// Points at the tips board until the player has opened it once.
class TipsBoardGuideLayer : public engine::Layer
{
public:
    static void createTipsBoardGuideLayerIfNeed();

    explicit TipsBoardGuideLayer(TipsBoard* board);
    bool init() override;
    void closeGuide();

    void onEnter() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void showHand();

private:
    engine::Weak<TipsBoard> m_board;
    bool m_isTouching = false;
    bool m_hasMoved = false;
    bool m_isReady = false; ///< the hand is there
};
