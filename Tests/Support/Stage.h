#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"

#include <memory>
#include <string>

namespace engine
{
class Node;
class Scene;
enum class TouchPhase;
}

/// A surface off screen with a running, empty scene, for tests that draw or touch. All lengths are points.
/// One at a time; the director is left without a scene when it goes.
class Stage
{
public:
    /// The surface has as many pixels as the design size has points, unless told otherwise.
    explicit Stage(const engine::Size& design = {480, 320}, const engine::Size& pixels = {}, int policy = 2);
    ~Stage();

    engine::Scene* scene() const;
    /// Adds the node to the scene.
    void add(engine::Node* node);

    /// Runs frames of the given length: timers, actions, drawing, end of the pool.
    void run(int frames = 1, float seconds = 1.0f / 60);

    /// The pixel at a point, as the last frame drew it.
    engine::Color4B pixel(float x, float y) const;

    void touchBegin(engine::Point at, int id = 0);
    void touchMove(engine::Point to, int id = 0);
    void touchEnd(engine::Point at, int id = 0);
    void touchCancel(engine::Point at, int id = 0);
    /// Begin and end with a frame after each.
    void tap(engine::Point at);
    /// Moves in steps with a frame after each, and lets go.
    void drag(engine::Point from, engine::Point to, int steps = 5);

    /// Leaves the last frame as NAME.png in build/pictures/parts, apart from what a player sees.
    void save(const std::string& name) const;

    /// Throws the GL context away and makes a new one, as a phone may do. Nothing is reloaded yet.
    void loseContext();

private:
    void touch(engine::TouchPhase phase, engine::Point at, int id);

    struct Surface;
    std::unique_ptr<Surface> m_surface;
};
