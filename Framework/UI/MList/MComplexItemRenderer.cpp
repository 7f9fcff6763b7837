/*
 * Holds a copied template node as the content of a list item and turns a resting finger into
 * repeated activations. initContentView() takes the copy in and destoryContentView() lets it go;
 * between selected() and unselected() a timer can run LongTapCallback().
 */
#include "Framework/UI/MList/MComplexItemRenderer.h"

#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

#include <utility>

using namespace engine;

MComplexItemRenderer* MComplexItemRenderer::create()
{
    return make<MComplexItemRenderer>();
}

MComplexItemRenderer::~MComplexItemRenderer()
{
    MComplexItemRenderer::destoryContentView();
}

void MComplexItemRenderer::initContentView(Node* view)
{
    m_contentView = view;
    if (!view)
        return;
    setContentSize(view->getContentSize());
    view->setAnchorPoint({});
    view->setPosition({});
    addChild(view);
}

void MComplexItemRenderer::destoryContentView()
{
    // The script runs first, while getContentView() still gives the copy. It is called even when
    // there is no content.
    m_destroyViewScript.call();
    if (const Ref<Node> view = std::exchange(m_contentView, nullptr))
        view->removeFromParent(false);
}

void MComplexItemRenderer::selected()
{
    MItemRenderer::selected();
    const MScrollView* const view = getScrollViewer();
    // No timer starts once the content has been moved, so a drag does not count as a long tap.
    if (m_hasLongTap && !(view && view->isContentMoved()))
        schedule({this, &MComplexItemRenderer::LongTapCallback}, m_longTapInterval);
}

void MComplexItemRenderer::unselected()
{
    MItemRenderer::unselected();
    unschedule({this, &MComplexItemRenderer::LongTapCallback});
}

void MComplexItemRenderer::LongTapCallback(float)
{
    // The list may have given the renderer another item to show since the finger came.
    if (getMList() && getMList()->getTouchedItem() != this)
        return unschedule({this, &MComplexItemRenderer::LongTapCallback});
    const MScrollView* const view = getScrollViewer();
    if (!view || !view->isContentMoved())
        activate();
}
