/*
 * Makes graphics constants and classes reachable from scripts. Every statement builds one
 * namespace-level object through a chain of calls, and building it is the whole effect, as the
 * code here never reads the five objects again. Their values come from calls, so they are set up
 * during the program's static initialisation, from top to bottom within this file. Across source
 * files that order isn't fixed, so nothing called here can count on globals elsewhere being ready.
 * All five share the first name "Graphics" and differ in what they add: constants, entries through
 * method() or entries through function().
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/SpriteDeepCopy.h"

using namespace engine;

namespace Zentik
{
namespace
{
// The string is the name for scripts and the enumerator supplies the value. Renumbering the
// enumeration therefore needs no edit here, while renaming an enumerator leaves the script name as
// it was until the string is changed too. The pairs have to be matched by hand, since the compiler
// can't tell when a string stands beside the wrong enumerator.
const auto constants = ScriptGlobals("Graphics")
                           .constant("ResolutionTypeiPhone", ResolutionTypeiPhone)
                           .constant("ResolutionTypeiPhoneHD", ResolutionTypeiPhoneHD)
                           .constant("ResolutionTypeiPhone5HD", ResolutionTypeiPhone5HD)
                           .constant("ResolutionTypeiPad", ResolutionTypeiPad)
                           .constant("ResolutionTypeiPadHD", ResolutionTypeiPadHD)
                           .constant("ResolutionTypeAndroidHD", ResolutionTypeAndroidHD)
                           .constant("ResolutionTypeAndroid", ResolutionTypeAndroid)
                           .constant("ResolutionTypeAndroidLD", ResolutionTypeAndroidLD);

// Each entry ties a text to the address of a member. Renaming or removing the member stops the
// build here, but a misspelt text compiles and shows only once a script asks for it. The address
// also has to be unambiguous: a member that gains an overload would typically need a cast to the
// intended signature.
const auto context = ScriptClass<CGraphicsContext>("Graphics", "CGraphicsContext")
                         .method("set16BitMode", &CGraphicsContext::set16BitMode)
                         .method("is16BitMode", &CGraphicsContext::is16BitMode)
                         .method("adjustedX", &CGraphicsContext::adjustedX)
                         .method("adjustedY", &CGraphicsContext::adjustedY)
                         .method("adjustedScale", &CGraphicsContext::adjustedScale)
                         .method("adjustedFontSize", &CGraphicsContext::adjustedFontSize)
                         .method("adjustedXDraw", &CGraphicsContext::adjustedXDraw)
                         .method("adjustedYDraw", &CGraphicsContext::adjustedYDraw)
                         .method("getAdjustedXFactor", &CGraphicsContext::getAdjustedXFactor)
                         .method("getAdditionXFactor", &CGraphicsContext::getAdditionXFactor)
                         .method("nodePositionAdj", &CGraphicsContext::nodePositionAdj)
                         .method("nodePositionAdj1", &CGraphicsContext::nodePositionAdj1)
                         .method("getRefScale", &CGraphicsContext::getRefScale)
                         .method("getRefWidth", &CGraphicsContext::getRefWidth)
                         .method("getRefHeight", &CGraphicsContext::getRefHeight)
                         .method("getDesignScale", &CGraphicsContext::getDesignScale)
                         .method("getScreenSize", &CGraphicsContext::getScreenSize)
                         .method("getResolutionSize", &CGraphicsContext::getResolutionSize)
                         .method("getResolutionType", &CGraphicsContext::getResolutionType)
                         .method("isHDResolution", &CGraphicsContext::isHDResolution)
                         .method("isIphoneX", &CGraphicsContext::isIphoneX)
                         .method("getScreenRoundedRectangleOffset", &CGraphicsContext::getScreenRoundedRectangleOffset);

// The current directory is left out: it must last longer than the texts of scripts do.
const auto textures =
    ScriptClass<CTextureManager>("Graphics", "CTextureManager")
        .method("loadTextureSheet", &CTextureManager::loadTextureSheet, nullptr)
        .method("loadTextureSheetToTexSet", &CTextureManager::loadTextureSheetToTexSet, nullptr)
        .method("unloadTextureSheet", &CTextureManager::unloadTextureSheet, nullptr)
        .method("unloadTexture", &CTextureManager::unloadTexture, nullptr)
        .method("spriteWithFrameNameSafe", &CTextureManager::spriteWithFrameNameSafe)
        .method("spriteWithFileNameSafe", &CTextureManager::spriteWithFileNameSafe)
        .method("spriteWithFileNameSafeToTexSet", &CTextureManager::spriteWithFileNameSafeToTexSet)
        .method("setTextureWithFileNameSafeToTexSet", &CTextureManager::setTextureWithFileNameSafeToTexSet)
        .method("getPlistToTexEnabled", &CTextureManager::getPlistToTexEnabled)
        .method("setPlistToTexEnabled", &CTextureManager::setPlistToTexEnabled)
        .method("getMissingTextureReplacement", &CTextureManager::getMissingTextureReplacement)
        .method("setMissingTextureReplacement", &CTextureManager::setMissingTextureReplacement);

// Entries of function() work without an object: FadeToEx::update, for one, calls
// setRecursiveOpacity with just a node and an opacity. A change to its parameters has to suit that
// action as well as the scripts, whose calls the compiler doesn't check.
const auto utilities = ScriptClass<CGraphicsUtil>("Graphics", "CGraphicsUtil")
                           .function("RecursiveFadeIn", &CGraphicsUtil::RecursiveFadeIn)
                           .function("setRecursiveOpacity", &CGraphicsUtil::setRecursiveOpacity)
                           .function("setRecursiveScale", &CGraphicsUtil::setRecursiveScale)
                           .function("convertSizeToPixels", &CGraphicsUtil::convertSizeToPixels)
                           .function("getScaleValueForSprite", &CGraphicsUtil::getScaleValueForSprite, nullptr)
                           .function("resetBatchSpriteWithFrame", &CGraphicsUtil::resetBatchSpriteWithFrame)
                           .function("resetTextureWithRect", &CGraphicsUtil::resetTextureWithRect)
                           .function("getCachedTextureMemory", &CGraphicsUtil::getCachedTextureMemory);

// Nothing refers to these objects by name, and the unnamed namespace hides them from other source
// files. If this code is linked from a static library, something else must pull in its object
// file, or the linker leaves it out and none of the five chains run.
const auto copies = ScriptClass<SpriteDeepCopy>("Graphics", "SpriteDeepCopy")
                        .function("copyNodeChild", &SpriteDeepCopy::copyNodeChild)
                        .function("copySprite", &SpriteDeepCopy::copySprite)
                        .function("copyNode", &SpriteDeepCopy::copyNode)
                        .function("copyNodeChildren", &SpriteDeepCopy::copyNodeChildren);
}
}
