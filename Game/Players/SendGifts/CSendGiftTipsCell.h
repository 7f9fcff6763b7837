#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
struct Size;
}

class CSendGiftTipsLayer;

/// One page about free gifts.
class CSendGiftTipsCell : public engine::Layer
{
public:
    /// Icons of the kind 3 show three of their picture, all others one.
    static CSendGiftTipsCell* create(CSendGiftTipsLayer* panel, int page, const engine::Size& size,
                                     const std::string& firstIcon, const std::string& secondIcon, int iconKind);
    using engine::Layer::init;
    bool init(CSendGiftTipsLayer* panel, int page, const engine::Size& size, const std::string& firstIcon,
              const std::string& secondIcon, int iconKind);
};
