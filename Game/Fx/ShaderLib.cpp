/*
 * initShaderLib() runs NOT_BUILT_YET and returns false.
 */
#include "Game/Fx/ShaderLib.h"

#include "Engine/Platform/NotBuiltYet.h"

bool initShaderLib()
{
    NOT_BUILT_YET;
    return false;
}
