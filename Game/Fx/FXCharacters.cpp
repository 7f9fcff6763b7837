/*
 * Gives null for every character, so a caller has to test the result before adding it to a parent.
 * Some functions are typed as engine::Node and some as engine::Sprite, which matters to a caller
 * that needs sprite methods. The bool and int arguments do not change the result.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Node* FX::createDad1()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createBoyJump()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createGrandPa0()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createGirlAnimation()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createBoyAnimation()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createBoyAnimationV2(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createMom0()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::createGirl()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::createGrandmaAnimation()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Typed as a sprite, while createBoyAnimationV2() with the same argument is typed as a plain node.
engine::Sprite* FX::createBoyAnimationV0(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::createBeeAnimation(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
