#include "Engine/Base/Array.h"
#include "Engine/Base/NotificationCenter.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/MList/MComplexItemRenderer.h"
#include "Framework/UI/MList/MComplexItemRendererFactory.h"
#include "Framework/UI/MList/MComplexList.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

using namespace engine;

namespace
{
const auto view = ScriptClass<MScrollView, ScrollView>("UI", "MScrollView")
                      .function("create", overload<int, bool>(&MScrollView::create))
                      .method("setJudgeMovedBaseValue", &MScrollView::setJudgeMovedBaseValue)
                      .method("setEnabled", &MScrollView::setEnabled)
                      .method("getEnabled", &MScrollView::getEnabled)
                      .method("isContentMoved", &MScrollView::isContentMoved)
                      .method("isContentTouchMoved", &MScrollView::isContentTouchMoved)
                      .method("isMoveEventCaused", &MScrollView::isMoveEventCaused)
                      .method("isTouchInView", &MScrollView::isTouchInView)
                      .method("getBounceMaxOffset", &MScrollView::getBounceMaxOffset)
                      .method("getBounceMinOffset", &MScrollView::getBounceMinOffset);

const auto renderer =
    ScriptClass<MItemRenderer, Node>("UI", "MItemRenderer")
        .function("create", &MItemRenderer::create)
        .method("selected", &MItemRenderer::selected)
        .method("unselected", &MItemRenderer::unselected)
        .method("activate", &MItemRenderer::activate)
        .method("setData", &MItemRenderer::setData)
        .method("getData", &MItemRenderer::getData)
        .method("getScrollViewer", &MItemRenderer::getScrollViewer)
        .method("getMList", &MItemRenderer::getMList)
        .method("registerScriptSelectedHandler", &MItemRenderer::registerScriptSelectedHandler)
        .method("unregisterScriptSelectedHandler", &MItemRenderer::unregisterScriptSelectedHandler)
        .method("registerScriptUnselectedHandler", &MItemRenderer::registerScriptUnselectedHandler)
        .method("unregisterScriptUnselectedHandler", &MItemRenderer::unregisterScriptUnselectedHandler)
        .method("registerScriptActivateHandler", &MItemRenderer::registerScriptActivateHandler)
        .method("unregisterScriptActivateHandler", &MItemRenderer::unregisterScriptActivateHandler)
        .method("registerScriptSetDataHandler", &MItemRenderer::registerScriptSetDataHandler)
        .method("unregisterScriptSetDataHandler", &MItemRenderer::unregisterScriptSetDataHandler)
        .method("registerScriptDestoryHandler", &MItemRenderer::registerScriptDestoryHandler)
        .method("unregisterScriptDestoryHandler", &MItemRenderer::unregisterScriptDestoryHandler);

const auto complexRenderer = ScriptClass<MComplexItemRenderer, MItemRenderer>("UI", "MComplexItemRenderer")
                                 .function("create", &MComplexItemRenderer::create)
                                 .method("getContentView", &MComplexItemRenderer::getContentView)
                                 .method("getTempleteIndex", &MComplexItemRenderer::getTempleteIndex)
                                 .method("setLongTapEnable", &MComplexItemRenderer::setLongTapEnable)
                                 .method("setLongTapInterval", &MComplexItemRenderer::setLongTapInterval)
                                 .method("getLongTapInterval", &MComplexItemRenderer::getLongTapInterval)
                                 .method("registerScriptDestoryContentViewHandler",
                                         &MComplexItemRenderer::registerScriptDestoryContentViewHandler)
                                 .method("unregisterScriptDestoryContentViewHandler",
                                         &MComplexItemRenderer::unregisterScriptDestoryContentViewHandler);

const auto factory = ScriptClass<MItemRendererFactory, Object>("UI", "MItemRendererFactory")
                         .function("create", &MItemRendererFactory::create);

const auto complexFactory =
    ScriptClass<MComplexItemRendererFactory, MItemRendererFactory>("UI", "MComplexItemRendererFactory")
        .function("create", &MComplexItemRendererFactory::create)
        .method("setTemplateList", &MComplexItemRendererFactory::setTemplateList)
        .method("getTempletes", &MComplexItemRendererFactory::getTempletes)
        .method("registerScriptCreateObjectHandler", &MComplexItemRendererFactory::registerScriptCreateObjectHandler)
        .method("unregisterScriptCreateObjectHandler",
                &MComplexItemRendererFactory::unregisterScriptCreateObjectHandler);

const auto complexList =
    ScriptClass<MComplexList>("UI", "MComplexList").function("createList", &MComplexList::createList);

const auto list = ScriptClass<MList, Object>("UI", "MList")
                      .constant("kGrowHorizontal", MList::kGrowHorizontal)
                      .constant("kGrowVertical", MList::kGrowVertical)
                      .constant("KUndefined", MList::KUndefined)
                      .constant("KHorizontalLeft", MList::KHorizontalLeft)
                      .constant("KHorizontalCenter", MList::KHorizontalCenter)
                      .constant("KHorizontalRight", MList::KHorizontalRight)
                      .constant("KVerticalTop", MList::KVerticalTop)
                      .constant("KVerticalCenter", MList::KVerticalCenter)
                      .constant("KVerticalBottom", MList::KVerticalBottom)
                      .function("createList", &MList::createList, 1, Size(), Size())
                      .method("setData", &MList::setData)
                      .method("getData", &MList::getData)
                      .method("addItem", overload<Object*>(&MList::addItem))
                      .method("addItem", overload<Object*, int>(&MList::addItem))
                      .method("removeItem", overload<int>(&MList::removeItem))
                      .method("removeItem", overload<Object*>(&MList::removeItem))
                      .method("updateData", &MList::updateData)
                      .method("updateItem", [](MList& self, Object* object) { self.updateItem(object); })
                      .method("getElements", &MList::getElements)
                      .method("setItemRendererFactory", &MList::setItemRendererFactory)
                      .method("setGap", &MList::setGap)
                      .method("getRowGap", &MList::getRowGap)
                      .method("getColGap", &MList::getColGap)
                      .method("setExtraContentSize", &MList::setExtraContentSize)
                      .method("setExtraViewSize", &MList::setExtraViewSize)
                      .method("setAlignType", &MList::setAlignType)
                      .method("getAlignType", &MList::getAlignType)
                      .method("setGrowDirection", &MList::setGrowDirection)
                      .method("getGrowDirection", &MList::getGrowDirection)
                      .method("getRows", &MList::getRows)
                      .method("getCols", &MList::getCols)
                      .method("getItemSize", &MList::getItemSize)
                      .method("getViewSize", &MList::getViewSize)
                      .method("getView", &MList::getView)
                      .method("getScrollView", &MList::getScrollView)
                      .method("getContainer", &MList::getContainer)
                      .method("getContentOffset", &MList::getContentOffset)
                      .method("setContentOffset", overload<int, bool>(&MList::setContentOffset))
                      .method("setContentOffset", overload<const Point&, bool>(&MList::setContentOffset))
                      .method("setContentOffsetInDuration", &MList::setContentOffsetInDuration)
                      .method("setContentBeginAtIndex", &MList::setContentBeginAtIndex)
                      .method("isScrollToBegin", &MList::isScrollToBegin)
                      .method("isScrollToEnd", &MList::isScrollToEnd)
                      .method("isClippingToBounds", &MList::isClippingToBounds)
                      .method("setClippingToBounds", &MList::setClippingToBounds)
                      .method("turnOnTouchEvent", &MList::turnOnTouchEvent)
                      .method("setTouchEnabled", &MList::setTouchEnabled)
                      .method("setEnabled", &MList::setEnabled)
                      .method("getEnabled", &MList::getEnabled)
                      .method("setOnScrollViewDidScroll", overload<Object*, int>(&MList::setOnScrollViewDidScroll))
                      .method("setIsForDownloadNewList", &MList::setIsForDownloadNewList);
}
