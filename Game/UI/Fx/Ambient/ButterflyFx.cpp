/*
 * Flies a butterfly around a closed spline at 30 ticks a second. Each tick advances the progress,
 * adjusts speed and rotation for the part of the piece reached, then places and updates the
 * butterfly. It slows and turns towards the end of a piece and speeds up again at the start of the
 * next.
 */
#include "Game/UI/Fx/Ambient/ButterflyFx.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Ambient/ButterflyOneWing.h"

#include <cmath>

namespace
{
constexpr float topSpeed = 0.0025f;
constexpr float leastSpeed = 0.001f;
constexpr float turnStart = 0.7f; ///< of a piece; from there it slows down and turns
constexpr float turnLength = 1 - turnStart;
}

ButterflyFx::ButterflyFx() = default;

// Defined here, where ButterflyOneWing is complete, because the unique_ptr has to delete it.
ButterflyFx::~ButterflyFx() = default;

bool ButterflyFx::init()
{
    using cgMath::vec;
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("QM2_bird.plist");
    m_loop.Init(
        {vec(-200, 500, 0), vec(-120, 200, 0), vec(500, 320, 0), vec(300, 500, 0), vec(0, 250, 0), vec(-300, 200, 0)},
        true);
    m_butterfly = std::make_unique<ButterflyOneWing>();
    // Needs both the loop and the butterfly, so it comes last.
    reset();
    return true;
}

void ButterflyFx::reset()
{
    m_progress = 0;
    m_speed = topSpeed;
    enterPiece(0);
    placeButterfly();
    schedule({this, &ButterflyFx::update}, 1.0f / 30);
}

void ButterflyFx::enterPiece(int piece)
{
    m_piece = piece;
    m_turn = calcRotaion(piece);
    m_nextTurn = calcRotaion((piece + 1) % m_loop.Size());
    m_butterfly->setRotation(m_turn.x, m_turn.z);
}

ButterflyFx::Turn ButterflyFx::calcRotaion(int piece) const
{
    const cgMath::cgVector<3> way = m_loop[(piece + 1) % m_loop.Size()] - m_loop[piece];
    if (way[0] > 0 && way[1] >= 0)
        return {30, -30};
    if (way[0] <= 0 && way[1] > 0)
        return {-30, 30};
    return way[0] < 0 ? Turn{-30, 150} : Turn{30, -150};
}

void ButterflyFx::update(float)
{
    const auto pieces = static_cast<float>(m_loop.Size());
    m_progress += m_speed;
    if (m_progress >= pieces)
        m_progress -= pieces;
    const int piece = static_cast<int>(m_progress);
    const float part = m_progress - static_cast<float>(piece);
    // m_piece lags behind on purpose: until 0.3 of the new piece is flown it still names the old
    // one, which marks the stretch for speeding up. Then enterPiece catches up and loads the next
    // pair of turns.
    if (piece != m_piece)
    {
        if (part <= turnLength)
            m_speed = leastSpeed + topSpeed * part / turnLength;
        else
            enterPiece(piece);
    }
    else if (part >= turnStart)
    {
        // Runs from 0 to 1 over the last 0.3 of a piece. At part 0.85 it is 0.5, so the speed is
        // 0.00225, and on the first piece z is halfway from -150 to -30, at -90.
        const float turned = (part - turnStart) / turnLength;
        m_speed = leastSpeed + topSpeed * (1 - turned);
        m_butterfly->setRotation(std::lerp(m_turn.x, m_nextTurn.x, turned), std::lerp(m_turn.z, m_nextTurn.z, turned));
    }
    placeButterfly();
    m_butterfly->update();
}

void ButterflyFx::placeButterfly()
{
    const cgMath::cgVector<3> place = m_loop.StatefulGet(m_progress);
    m_butterfly->setPosition(place[0], place[1]);
}

void ButterflyFx::draw()
{
    Layer::draw();
    if (m_butterfly)
        m_butterfly->draw();
}
