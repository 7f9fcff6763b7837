/*
 * Describes a beehive that replaces the drawing and animation steps of MakerUI with those of an
 * animated layout. The static isBeeCCBIExist() can be asked before a hive exists, to choose
 * between this class and the plain one. After that the hive is used through the overridden MakerUI
 * methods.
 */
#pragma once

#include "Game/MapObject_Machine/MakerUI.h"

namespace engine
{
class AnimationManager;
}

/// A beehive drawn from an animated layout.
class BeeMakerUI : public MakerUI
{
public:
    // explicit, so a bare AreaData pointer is not turned into a hive by accident.
    explicit BeeMakerUI(AreaData* record);
    ~BeeMakerUI() override;
    /// Without its layout a hive is a plain MakerUI.
    static bool isBeeCCBIExist(int itemId);

    void createMakerUI() override;
    void createNeighborMakerUI() override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;
    void playStartAnimation() override;
    void playIdleAnimation() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    // An override hides the base's other functions of the same name; the using line above keeps
    // those from AreaBase callable on a hive.
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;

private:
    // Weak, so the layout node is not kept alive from here, whereas the animations below are held
    // with a Ref.
    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_layoutAnimations;
};
