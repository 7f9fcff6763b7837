/*
 * The constructor stores position, scale and animation name; the other members, apart from the
 * defaulted destructor, run only the NOT_BUILT_YET marker. The static create() then returns
 * nullptr and does not reach the constructor.
 */
#include "Game/Tutorial/UI/FingerLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

FingerLayer* FingerLayer::create(float, float, float, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FingerLayer::FingerLayer(float x, float y, float scale, const std::string& animation)
    : m_x(x), m_y(y), m_scale(scale), m_animation(animation)
{
}

FingerLayer::~FingerLayer() = default;

bool FingerLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void FingerLayer::playAnimation(const std::string&)
{
    NOT_BUILT_YET;
}

void FingerLayer::closeLayer()
{
    NOT_BUILT_YET;
}

void FingerLayer::onEnter()
{
    NOT_BUILT_YET;
}

void FingerLayer::onExit()
{
    NOT_BUILT_YET;
}
