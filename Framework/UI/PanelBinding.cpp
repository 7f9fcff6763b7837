/*
 * Makes masks, views, the layout reader, the layout manager and the text helpers callable from
 * scripts, all in the script module "UI". Each constant describes one class by a chain of calls,
 * and nothing here reads the constants afterwards: building them is what counts. They are
 * initialised with the program's other statics, in the order written here. Where a C++ signature
 * doesn't suit scripts, a lambda stands in for the method and fills in or drops arguments.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/CView.h"
#include "Framework/UI/MaskLayer.h"
#include "Framework/UI/PanelCCBReader.h"

using namespace engine;

namespace Zentik
{
namespace
{
// The name "node" is bound four times, told apart by arguments: none, a colour, a number, or a
// colour and a number. The last two drop the number, so node(color, 5) makes the same mask as
// node(color). Of the mask's other functions, shade(), hideBehind() and coverPanels() are not
// bound here.
const auto mask = ScriptClass<MaskLayer, ColorLayer>("UI", "MaskLayer")
                      .function("create", &MaskLayer::create)
                      .function("node", overload<>(&MaskLayer::node))
                      .function("node", overload<const Color4B&>(&MaskLayer::node))
                      // All masks get touches alike, whatever number is told.
                      .function("node", [](int) { return MaskLayer::node(); })
                      .function("node", [](const Color4B& color, int) { return MaskLayer::node(color); })
                      .method("willClose", &MaskLayer::willClose)
                      .method("setIsBlurEffectEnabled", &MaskLayer::setIsBlurEffectEnabled)
                      .method("getIsBlurEffectEnabled", &MaskLayer::getIsBlurEffectEnabled)
                      .method("setRenderMaskEnabled", &MaskLayer::setRenderMaskEnabled)
                      .method("getRenderMaskEnabled", &MaskLayer::getRenderMaskEnabled)
                      .method("setIsCloseButtonEnabled", &MaskLayer::setIsCloseButtonEnabled)
                      .method("getIsCloseButtonEnabled", &MaskLayer::getIsCloseButtonEnabled);

// The texts are the names by which scripts call, so renaming a C++ method must leave its text
// alone. The 0 and the nullptrs after some methods stand in for a last argument that a script
// leaves out, because a pointer to a method carries no default arguments.
const auto view = ScriptClass<CView, Layer>("UI", "CView")
                      .method("setPanel", &CView::setPanel)
                      .method("getPanel", &CView::getPanel)
                      .method("addMask", &CView::addMask)
                      .method("setMask", &CView::setMask)
                      .method("getMask", &CView::getMask)
                      .method("willShow", &CView::willShow)
                      .method("willClose", &CView::willClose, 0)
                      .method("close", &CView::close)
                      .method("onMenuItemClose", &CView::onMenuItemClose)
                      .method("afterShow", &CView::afterShow)
                      .method("hasShowed", &CView::hasShowed)
                      .method("setWillClosed", &CView::setWillClosed)
                      .method("willBeClosed", &CView::willBeClosed)
                      .method("setAppearPos", &CView::setAppearPos)
                      .method("setAppearFromPos", &CView::setAppearFromPos)
                      .method("appearFromPos", &CView::appearFromPos)
                      .method("disappearFromPos", &CView::disappearFromPos)
                      .method("registerCloseFun", &CView::registerCloseFun)
                      .method("unregisterCloseFun", &CView::unregisterCloseFun)
                      .method("loadTextureSheet", &CView::loadTextureSheet, nullptr)
                      .method("unloadTextureSheet", &CView::unloadTextureSheet, nullptr)
                      .method("unloadTexture", &CView::unloadTexture, nullptr)
                      .method("internetImageReady", &CView::internetImageReady);

// Scripts have no menu handlers to give: they put their functions on the items.
const auto panels = ScriptClass<PanelCCBReader, Object>("UI", "PanelCCBReader")
                        .function("getInstance", &PanelCCBReader::getInstance)
                        .method("nodeGraphFromFile", [](PanelCCBReader* reader, const char* file)
                                { return reader->nodeGraphFromFile(file); })
                        .method("nodeGraphFromDictionary", [](PanelCCBReader* reader, Dictionary* document)
                                { return reader->nodeGraphFromDictionary(document); })
                        .method("sceneWithNodeGraphFromFile", [](PanelCCBReader* reader, const char* file)
                                { return reader->sceneWithNodeGraphFromFile(file); });

// The lambdas hide the parameter that scripts can't supply: loadCCBLayout gets {} in its place,
// the two CCBI loaders get nullptr. The values at the end line up with the last parameters of each
// lambda: nullptr with textureDirectory, and nullptr, false with owner and adjust. A parameter
// added to a lambda shifts that match, so change both together.
const auto layouts = ScriptClass<CLayoutManager>("UI", "CLayoutManager")
                         .method(
                             "loadCCBLayout",
                             [](CLayoutManager* manager, const char* file, const char* textureDirectory)
                             { return manager->loadCCBLayout(file, {}, textureDirectory); },
                             nullptr)
                         .method(
                             "loadCCBILayout",
                             [](CLayoutManager* manager, const char* file, Object* owner, bool adjust)
                             { return manager->loadCCBILayout(file, owner, nullptr, adjust); },
                             nullptr, false)
                         .method(
                             "loadCCBILayoutFromCache",
                             [](CLayoutManager* manager, const char* file, Object* owner, bool adjust)
                             { return manager->loadCCBILayoutFromCache(file, owner, nullptr, adjust); },
                             nullptr, false)
                         .method("setCacheOnOff", &CLayoutManager::setCacheOnOff);

// A bare pointer to an overloaded method is ambiguous, so overload<> names the signature that is
// meant. autofitString and findBestFit are bound twice, once with a float and once with a Size as
// the second argument. Of ellipsisUTF8String and getUTF8StrBySize just the signature given here is
// bound; another one needs its own line.
const auto texts =
    ScriptClass<CUIContext>("UI", "CUIContext")
        .method("getActualContentSize", &CUIContext::getActualContentSize)
        .method("isUTF8String", &CUIContext::isUTF8String)
        .method("autofitString", overload<const char*, float, const char*, int>(&CUIContext::autofitString))
        .method("autofitString", overload<const char*, const Size&, const char*, int>(&CUIContext::autofitString))
        .method("findBestFit", overload<const char*, float, const char*, int>(&CUIContext::findBestFit))
        .method("findBestFit", overload<const char*, const Size&, const char*, int>(&CUIContext::findBestFit))
        .method("getFontScalingFactor", &CUIContext::getFontScalingFactor)
        .method("ellipsisUTF8String", overload<const char*, float, const char*, int>(&CUIContext::ellipsisUTF8String))
        .method("getUFT8IdxOrSize", &CUIContext::getUFT8IdxOrSize)
        .method("getUTF8StrBySize", overload<const std::string&, int>(&CUIContext::getUTF8StrBySize))
        .method("getUTF8StrByFontAndLimitSize", &CUIContext::getUTF8StrByFontAndLimitSize);
}
}
