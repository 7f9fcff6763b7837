#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/AreaBase.h"

#include <string>

namespace Zentik
{
class CFeature;
}

/// A building that is first constructed from materials and then opens its feature. It is a picture or an animated
/// layout, and may wear a skin. Unlike a ContructableAreaBase it asks no visitor for help.
class ConstructableBuilding : public AreaBase, public engine::AnimationDelegate, public engine::has_slots
{
public:
    /// Two pictures: finished and under construction.
    ConstructableBuilding(AreaData* record, const std::string& completeImage, const std::string& constructionImage,
                          Zentik::CFeature* feature);
    /// A layout, named after the item unless told otherwise.
    explicit ConstructableBuilding(AreaData* record, const char* layoutName = nullptr,
                                   Zentik::CFeature* feature = nullptr);
    ~ConstructableBuilding() override;
    bool init() override;

    virtual void openUI();
    /// Nothing happens when the layout has none of that name.
    virtual void runAnimation(const char* name);
    void completedAnimationSequenceNamed(const char* name) override;
    virtual void beforeUnlock();
    virtual void onFeatureUnlock() {}
    using engine::Node::update;
    /// Draws the building anew, finished or not.
    virtual void update(bool complete);
    virtual void updateWithIcon(bool complete);
    virtual void updateWithCcbi(bool complete);
    virtual engine::Node* loadCCBI();
    virtual void onTappedInNeighbor();
    virtual void onTappedInHome();

    /// The panel with the materials.
    void openIncompleteUI();
    /// On the middle of the picture. The point is the world's.
    bool isInScaledBoundingBox(const engine::Point& point);

    void onEnter() override;
    void onExit() override;
    bool loadBuildingSkin() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    bool checkIfComplete() override;
    void assembleIncompleteUI() override;

protected:
    void onSkinChanged(const std::string& itemId, int skinId);

    Zentik::CFeature* m_feature = nullptr; ///< lives longer; may be null
    std::string m_completeImage;
    std::string m_constructionImage;
    std::string m_layoutName;
    bool m_playsOpenSound = true;
    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_animations;
    bool m_showsComplete = true;
};
