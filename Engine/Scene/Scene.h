#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{
/// The root of what is on stage. It may also stand inside another scene.
class Scene : public Node
{
public:
    static Scene* create();

    Scene();
    /// As large as the window.
    bool init() override;
};
}
