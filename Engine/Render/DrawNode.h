#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{
/// A node for scripts to hang drawings on. It shows nothing by itself.
class DrawNode : public Node
{
public:
    static DrawNode* create();
};
}
