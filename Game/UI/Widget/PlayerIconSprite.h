#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class Sprite;
}

/// A player's avatar, loaded from the internet.
class PlayerIconSprite : public engine::Node, public engine::has_slots
{
public:
    /// Adds itself to the parent. Without an address it shows a placeholder.
    static PlayerIconSprite* create(const char* url, const char* name, engine::Node* parent);
    bool initWithString(const char* url, const char* name, engine::Node* parent);

    /// The parent's size, unless one is set.
    void setTargetSize(const engine::Size& size);

    void internetImageReady(const char* path, const char* name, const char* kind);
    void internetImageFailed(const char* path, const char* name, const char* kind);
    void onExit() override;

protected:
    void setIconImage(const char* path);
    void addToParent();
    void updateIconImage();
    void loadIconCompleted(bool ok);

private:
    /// Null while it isn't on the device.
    const char* findPicture() const;
    void stopLoading();

    std::string m_url;
    std::string m_name;
    engine::Weak<engine::Node> m_owner; ///< the parent
    engine::Weak<engine::Sprite> m_picture;
    engine::Size m_targetSize;
    bool m_isLoading = false;
};
