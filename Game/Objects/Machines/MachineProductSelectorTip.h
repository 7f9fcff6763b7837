#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

#include <vector>

class StoreData;

/// A bubble with a product's price and the materials that it needs. It closes by itself.
class MachineProductSelectorTip : public engine::Node,
                                  public engine::AnimationDelegate,
                                  public engine::MemberAssigner,
                                  public engine::TouchDelegate,
                                  public engine::has_slots
{
public:
    /// Null for an unknown product or material, or without materials.
    static MachineProductSelectorTip* create(int productId, const std::vector<int>& materialIds, int cellIndex);
    MachineProductSelectorTip();
    ~MachineProductSelectorTip() override;
    using engine::Node::init;
    bool init(int productId, const std::vector<int>& materialIds, int cellIndex);

    /// The cell of the strip that it belongs to.
    int getCellIndex() const { return m_cellIndex; }
    /// Closes it.
    void destroy(float = 0);
    void setIconImage(int materialId, const char* path);

    void internetImageReady(const char* path, const char* id, const char* type);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    bool addPrice(const StoreData& product);
    bool addMaterials();
    void addOwnedCount(engine::Node* slot, int materialId);
    void closeLater();

    std::vector<int> m_materials;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Node> m_productPrice;
    engine::Ref<engine::Node> m_stringRequires;
    engine::Ref<engine::Node> m_productNames; ///< holds a node for each material, by tag
    int m_cellIndex = -1;
    bool m_hasMoved = false; ///< the present touch
};
