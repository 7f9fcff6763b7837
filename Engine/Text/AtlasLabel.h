#pragma once

#include "Engine/Scene/ColorNode.h"

namespace engine
{

/// A text made of pictures of characters. Only the kind exists, for code that tells nodes apart by it.
class AtlasLabel : public ColorNode
{
};

}
