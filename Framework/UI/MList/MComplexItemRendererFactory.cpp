/*
 * Builds list items from two parts: a renderer from its own pool and a copy of a template from a
 * view factory. popObject() picks the template index from the data, stores it in the renderer and
 * puts the copy in; recoverObject() uses the stored index to file the renderer under the key it
 * came from. init() makes the view factory, so it has to run before setTemplateList(), and that
 * before items are popped.
 */
#include "Framework/UI/MList/MComplexItemRendererFactory.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Framework/UI/MList/MComplexItemRenderer.h"
#include "Framework/UI/MList/MComplexItemViewFactory.h"
#include "Framework/UI/MList/MObjectPool.h"

using namespace engine;

MComplexItemRendererFactory* MComplexItemRendererFactory::create()
{
    return make<MComplexItemRendererFactory>();
}

MComplexItemRendererFactory::MComplexItemRendererFactory() = default;
MComplexItemRendererFactory::~MComplexItemRendererFactory() = default;

bool MComplexItemRendererFactory::init()
{
    m_viewFactory = MComplexItemViewFactory::create();
    return MItemRendererFactory::init();
}

void MComplexItemRendererFactory::setTemplateList(Array* templates)
{
    m_templates = templates;
    Node* const first = templates ? dynamic_cast<Node*>(templates->first()) : nullptr;
    if (!first)
        reportAssertion(__FILE__, __func__, __LINE__, "a list needs a template");
    m_viewFactory->setItemViewTemplate(first, "MComplexItemViewFactory");
}

int MComplexItemRendererFactory::getTempleteIndex(Object*)
{
    return 0;
}

const std::string& MComplexItemRendererFactory::poolKey(int index)
{
    // A new index starts with an empty string, which is filled in once; index 2 gives
    // "MComplexItemRendererFactory_2".
    std::string& key = m_poolKeys[index];
    if (key.empty())
        key = "MComplexItemRendererFactory_" + std::to_string(index);
    return key;
}

Object* MComplexItemRendererFactory::createObject(Object* data)
{
    // Without a script function no renderer is made.
    if (m_createScript.getId() < 1)
        return nullptr;
    MComplexItemRenderer* const renderer = MComplexItemRenderer::create();
    m_createScript.call({renderer, data});
    return renderer;
}

Object* MComplexItemRendererFactory::popObject(Object* data)
{
    const int index = getTempleteIndex(data);
    Object* const object = getObjectPool()->popObject(poolKey(index), data);
    auto* const renderer = dynamic_cast<MComplexItemRenderer*>(object);
    if (!renderer)
        return object;
    renderer->setTempleteIndex(index);
    renderer->initContentView(createContentView(data));
    return renderer;
}

void MComplexItemRendererFactory::recoverObject(Object* object, Object* data)
{
    const Ref<MComplexItemRenderer> renderer = dynamic_cast<MComplexItemRenderer*>(object);
    if (!renderer)
        return reportAssertion(__FILE__, __func__, __LINE__, "not a renderer of this factory");
    // Goes by the index stored in the renderer, not by the data, which may lead to another
    // template by now.
    getObjectPool()->recoverObject(renderer, poolKey(renderer->getTempleteIndex()));
    // The copy must be handed over before destoryContentView(), which clears the renderer's
    // reference to it.
    if (Node* const view = renderer->getContentView())
        m_viewFactory->recoverObject(view, data);
    else
        reportAssertion(__FILE__, __func__, __LINE__, "the renderer has no content");
    renderer->destoryContentView();
}

Node* MComplexItemRendererFactory::createContentView(Object* data)
{
    // Must give the same index as in popObject(), or renderer and copy would belong to different
    // templates.
    const int index = getTempleteIndex(data);
    Node* const chosen = m_templates ? dynamic_cast<Node*>(m_templates->objectAtIndex(index)) : nullptr;
    // Set anew for each copy, since the view factory knows one template at a time.
    m_viewFactory->setItemViewTemplate(chosen, poolKey(index).c_str());
    auto* const view = static_cast<Node*>(m_viewFactory->popObject(data));
    if (!view)
        reportAssertion(__FILE__, __func__, __LINE__, "no such template");
    return view;
}
