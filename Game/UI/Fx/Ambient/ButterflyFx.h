#pragma once

#include "Engine/Scene/Layer.h"
#include "Framework/Graphics/Math/cgBspline.h"

#include <memory>

class ButterflyOneWing;

/// A butterfly that flutters around a loop over the farm. There is one: Zentik::CSingleton<ButterflyFx>::instance().
class ButterflyFx : public engine::Layer
{
public:
    ButterflyFx();
    ~ButterflyFx() override;
    bool init() override;

    /// Back to the start of the loop.
    void reset();
    void update(float dt) override;
    void draw() override;

private:
    /// Degrees around the x and the z axis.
    struct Turn
    {
        float x = 0;
        float z = 0;
    };

    void enterPiece(int piece);
    /// How it is turned on the way from this point of the loop to the next one.
    Turn calcRotaion(int piece) const;
    void placeButterfly();

    cgMath::cgBspline m_loop;
    std::unique_ptr<ButterflyOneWing> m_butterfly;
    float m_progress = 0; ///< in pieces of the loop
    float m_speed = 0;    ///< pieces a tick
    int m_piece = 0;      ///< whose turn it has
    Turn m_turn;
    Turn m_nextTurn;
};
