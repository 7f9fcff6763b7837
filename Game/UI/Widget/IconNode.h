#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Widget/IconData.h"

#include <string>

namespace engine
{
class Sprite;
}

/// The icon of a reward or item, fitted into a size. A spinner turns while the picture is on its way.
class IconNode : public engine::Node, public engine::has_slots
{
public:
    static IconNode* create(const engine::Size& size);
    IconNode();

    void setIcon(const char* name, int id);
    void setIcon(IconType type, int id);
    void setIcon(const IconData* icon);
    void setIconPath(const char* path);
    void setIconSpriteFrame(const char* frameName);
    /// A picture that is there already, fitted like the others.
    void addSprite(engine::Sprite* sprite);
    void clear();

    engine::Sprite* getIcon() const;
    /// Calls with the picture as soon as it is there: at once, or when its download ends.
    void whenReady(const engine::Callback<engine::Sprite*>& ready);
    IconType getIconType() const { return m_type; }
    int getItemId() const { return m_id; }

    /// Whether the picture is fitted into the node.
    void setScaleSprite(bool scale) { m_scaleSprite = scale; }
    void setGrayMode(bool gray) override;
    void setContentSize(const engine::Size& size) override;

    void internetImageReady(const char* path, const char* name, const char* extra);

protected:
    void loadIcon();
    void setItemIcon(const char* path);

private:
    void placeIcon();

    engine::Weak<engine::Sprite> m_icon;
    engine::Callback<engine::Sprite*> m_ready;
    IconType m_type = IconType_None;
    int m_id = 0;
    bool m_scaleSprite = true;
    std::string m_path; ///< of a picture that belongs to no kind
};
