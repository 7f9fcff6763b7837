/*
 * Takes a node for tree-wide changes and world-space questions, and leaves it as it is. The
 * questions about rotation, scale and texture coordinates have no return value and answer through
 * the caller's own variables. isNodeTouched() answers false for every point.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

void FX::setRecursiveOpacity(engine::Node*, uint8_t)
{
    NOT_BUILT_YET;
}

void FX::setRecursiveScale(engine::Node*, float, float)
{
    NOT_BUILT_YET;
}

void FX::setRecursiveColor(engine::Node*, const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void FX::setRecursiveShader(engine::Node*, engine::ShaderProgram*, int)
{
    NOT_BUILT_YET;
}

void FX::resetRecursiveShader(engine::Node*)
{
    NOT_BUILT_YET;
}

void FX::setRecursiveShaderOpacity(engine::Node*, float, int)
{
    NOT_BUILT_YET;
}

void FX::recursiveRunFadeTo(engine::Node*, float, int)
{
    NOT_BUILT_YET;
}

void FX::recursiveStopAllActions(engine::Node*)
{
    NOT_BUILT_YET;
}

void FX::recursiveSetGrayMode(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

// The angle keeps the value it came with, so set it before the call.
void FX::getWorldspaceRotation(engine::Node*, float&)
{
    NOT_BUILT_YET;
}

// Both factors keep the caller's values: with 1 and 1 passed in, 1 and 1 are read back.
void FX::getWorldspaceScale(engine::Node*, float&, float&)
{
    NOT_BUILT_YET;
}

// Nothing is written to the array, so fill it before reading from it.
void FX::getTexCoordFromSprite(engine::Sprite*, float*)
{
    NOT_BUILT_YET;
}

bool FX::isNodeTouched(engine::Node*, float, float)
{
    NOT_BUILT_YET;
    return false;
}
