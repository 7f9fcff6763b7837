#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/Objects/IAreaBaseAnimInterface.h"

#include <map>
#include <string>

namespace engine
{
class Node;
class SkeletonAnimation;
}

/// Shows a map object as an animated skeleton. The object derives from it, and says on which nodes the skeleton and the
/// effects on the ground stand.
class SpineAreaBase : public IAreaBaseAnimInterface
{
public:
    SpineAreaBase();
    ~SpineAreaBase() override;

    void playSaodongAnimation() override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;
    virtual void playConstructionAnimation();
    /// Puts the effect on the ground under the skeleton.
    virtual void initView();
    /// False when the item has no skeleton.
    virtual bool loadSpine(int itemId);
    virtual engine::Node* getSpineRoot() = 0;
    virtual engine::Node* getGroundRoot() = 0;
    virtual void onSpineAnimationCompleted(const char* name);
    /// The object chooses what plays next.
    virtual void onResourceAnimationCompleted(const char* name) = 0;

    bool isSpine() const { return skeleton; }
    engine::SkeletonAnimation* getSpine() const { return skeleton; }
    engine::Size getSpineSize();
    /// False when the skeleton has no such animation.
    bool playSpineAnimation(const char* name, bool loop);
    /// Hangs the nodes on the slots of those names.
    void assignSlotMapNode(std::map<std::string, engine::Node*>& nodes);

protected:
    engine::SkeletonAnimation* loadSpineFx(const char* name);

    engine::Ref<engine::SkeletonAnimation> skeleton;
    int saodongCount = 0; ///< how many answers to a tap the skeleton has
    bool isMovedUp = false;
    int spineId = 0;

private:
    void moveSkeleton(const engine::Point& from, const engine::Point& to);
};
