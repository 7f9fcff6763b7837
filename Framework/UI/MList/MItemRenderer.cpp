/*
 * Passes what happens to a list item on to script functions, with the item's current data as the
 * argument.
 */
#include "Framework/UI/MList/MItemRenderer.h"

#include "Engine/Base/NotificationCenter.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"

using namespace engine;

MItemRenderer* MItemRenderer::create()
{
    return make<MItemRenderer>();
}

MItemRenderer::~MItemRenderer()
{
    // The data is still held here, since members are destroyed after this body.
    m_destroyScript.call({m_data});
}

void MItemRenderer::selected()
{
    m_selectedScript.call({m_data});
}

void MItemRenderer::unselected()
{
    m_unselectedScript.call({m_data});
}

void MItemRenderer::activate()
{
    m_activateScript.call({m_data});
}

void MItemRenderer::setData(Object* data)
{
    // Stored first, so that a script which calls getData() gets the new data.
    m_data = data;
    m_setDataScript.call({m_data});
}

void MItemRenderer::setScrollViewer(MScrollView* view)
{
    m_scrollViewer = view;
}

void MItemRenderer::setMList(MList* list)
{
    m_list = list;
}

void MItemRenderer::setDispatcher(NotificationCenter* dispatcher)
{
    m_dispatcher = dispatcher;
}
