#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{
class Texture;
}

/// Grabs the screen when it is drawn, opens the visit loading screen over that picture, and leaves again.
class FarmLoaderSceneLeader : public engine::Node
{
public:
    static FarmLoaderSceneLeader* sharedInstance();
    /// Whoever starts a visit calls it: no visit goes on without a loading screen.
    static void coverFarm();

    void visit() override;
    void captureBkImage();
    void clearTexture();
    engine::Texture* getTexture2D() const;

private:
    engine::Ref<engine::Texture> m_picture;
};
