/*
 * Builds a window-sized node that is placed by its corner but turns and scales about its middle.
 */
#include "Engine/Scene/Scene.h"

#include "Engine/Scene/Director.h"

namespace engine
{
Scene* Scene::create()
{
    return make<Scene>();
}

Scene::Scene()
{
    setIgnoreAnchor(true);
    setAnchorPoint({0.5f, 0.5f});
}

bool Scene::init()
{
    setContentSize(Director::instance()->getWindowSize());
    return Node::init();
}
}
