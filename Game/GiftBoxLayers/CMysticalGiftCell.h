#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

/// One mystical gift. Its tag is its place in the list.
class CMysticalGiftCell : public engine::Layer, public engine::has_slots
{
public:
    static CMysticalGiftCell* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;

    using engine::Layer::update;
    void update();
    void setIcon(const char* path);
    void internetImageReady(const char* path, const char* itemId, const char* third);
};
