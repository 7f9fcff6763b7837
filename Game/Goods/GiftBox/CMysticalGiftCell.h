#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
class Label;
class Sprite;
}

class StoreData;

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

private:
    /// Null for an entry that is no item.
    StoreData* getGift() const;

    engine::Weak<engine::Label> m_name;
    engine::Weak<engine::Label> m_count;
    engine::Weak<engine::Sprite> m_iconFrame;
};
