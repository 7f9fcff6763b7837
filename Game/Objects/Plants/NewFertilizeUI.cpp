/*
 * Offers the tools for one plant inside its status panel and passes each press on to that panel.
 * Crops borrow the tool node of the map, while trees load a layout with this object as owner,
 * which fills the count fields through onAssignCCBMemberVariable and ties the buttons through
 * onResolveCCBCCMenuItemSelector. A press starts an animation, sets m_nState to 1 and calls the
 * panel; the end of the animation sets it back to 0 and refreshes the panel. The animation manager
 * knows this object only between onEnter and onExit.
 */
#include "Game/Objects/Plants/NewFertilizeUI.h"

#include "Framework/UI/CLayoutManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/WoodTree.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"

#include <string_view>

namespace
{
constexpr const char* startNormal = "start_normal";
constexpr const char* startSuper = "start_super";

// The numbers must agree with the layouts, where the nodes are nested: 3 holds 31, which holds
// 311, while 33 lies directly in 3.
enum Tag
{
    TagSuper = 2,
    TagNormal = 3,
    TagSuperPicture = 21,
    TagSuperSprite = 22,
    TagSuperCount = 23,
    TagNormalPicture = 31,
    TagNormalCount = 33,
    TagNormalSprite = 311,
    TagLayout = 2014
};

/// Null for a plant without a layout of its own.
const char* layoutOf(AreaBase* plant)
{
    // Tested before Tree, so that a wood tree not yet harvested gets no layout at all and init
    // fails for it.
    if (auto* const tree = dynamic_cast<WoodTree*>(plant))
        return tree->isHarvested() ? "panelui_saw.ccbi" : nullptr;
    const auto* const rare = dynamic_cast<RareSeedsPlant*>(plant);
    return dynamic_cast<Tree*>(plant) || (rare && rare->isTree()) ? "panelui_kettie.ccbi" : nullptr;
}
}

NewFertilizeUI* NewFertilizeUI::create(AreaBaseStatusUI* panel)
{
    return engine::make<NewFertilizeUI>(panel);
}

NewFertilizeUI::NewFertilizeUI() = default;

NewFertilizeUI::~NewFertilizeUI() = default;

bool NewFertilizeUI::init(AreaBaseStatusUI* panel)
{
    if (!panel || !Layer::init())
        return false;
    m_pStatusUI = panel;
    AreaBase* const plant = panel->getAreaBase();
    if (!plant)
        return false;
    GameScene* const scene = GameScene::getSceneByType(plant->getOwnerScene());
    const auto* const rare = dynamic_cast<RareSeedsPlant*>(plant);
    if (dynamic_cast<Seed*>(plant) || (rare && rare->isCrop()))
    {
        // The tools that slide over the plots serve here, too.
        GameMap* const map = scene->getGameMapLayer();
        // The node stays where the map has it and is not added here. No animation manager comes
        // with it, so press does nothing on this path.
        m_pFertilizeNode = map ? map->getFertilizeCCBNode() : nullptr;
    }
    else if (const char* const layout = layoutOf(plant))
    {
        engine::AnimationManager* animations = nullptr;
        m_pFertilizeNode = getApp()->getLayoutManager()->loadCCBILayout(layout, this, &animations);
        m_pAnimationManager = animations;
        if (m_pFertilizeNode)
        {
            m_pFertilizeNode->setAnchorPoint({0, 0});
            m_pFertilizeNode->setPosition(0, 0);
            addChild(m_pFertilizeNode, 0, TagLayout);
            setIgnoreAnchor(false);
        }
    }
    // Reached with null when the plant has no layout, the map is missing or loading failed; the
    // size below needs the node.
    if (!m_pFertilizeNode)
        return false;
    setContentSize(m_pFertilizeNode->getContentSize());
    setScale(scene->getScaleForAreaBase());
    return true;
}

void NewFertilizeUI::onEnter()
{
    Layer::onEnter();
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(this);
}

void NewFertilizeUI::onExit()
{
    // Taken back so that a sequence that ends later does not call a layer that has left the scene.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    Layer::onExit();
}

// The buttons

void NewFertilizeUI::press(const char* sequence)
{
    // Without a manager no end would ever be reported, so m_nState must not be set to 1.
    if (!m_pAnimationManager)
        return;
    m_pAnimationManager->runAnimationsForSequenceNamed(sequence);
    m_nState = 1;
}

void NewFertilizeUI::normalFertilizerClicked(engine::Object*)
{
    const engine::Ref<NewFertilizeUI> kept(this); // a cut closes the panel
    // Started before the panel is called, since that call may close the panel.
    press(startNormal);
    if (m_pStatusUI)
        m_pStatusUI->organicalFertilize();
}

void NewFertilizeUI::superFertilizerClicked(engine::Object*)
{
    // Needed for the same reason as in normalFertilizerClicked: the panel may let go of this
    // object during the call.
    const engine::Ref<NewFertilizeUI> kept(this);
    press(startSuper);
    if (m_pStatusUI)
        m_pStatusUI->superFertilize();
}

void NewFertilizeUI::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    // Other sequences of the layout also report their end here and must not reset the state.
    if (sequence != startNormal && sequence != startSuper)
        return;
    m_nState = 0;
    if (m_pStatusUI)
        m_pStatusUI->updateStatusUI();
}

// What the layout has

engine::Node* NewFertilizeUI::getNormalCountNode()
{
    engine::Node* const button = m_pFertilizeNode ? m_pFertilizeNode->childByTag(TagNormal) : nullptr;
    // The field filled by the loader comes first. The search by tag serves the map's node, which
    // init does not load; with neither, the result is null.
    return normalCount ? normalCount.get() : button ? button->childByTag(TagNormalCount) : nullptr;
}

engine::Node* NewFertilizeUI::getSuperCountNode()
{
    engine::Node* const button = m_pFertilizeNode ? m_pFertilizeNode->childByTag(TagSuper) : nullptr;
    return superCount ? superCount.get() : button ? button->childByTag(TagSuperCount) : nullptr;
}

engine::Node* NewFertilizeUI::getPicture(PlantTool tool)
{
    // Each list is a path from the outer node inwards, one tag per level.
    return tool == PlantTool::Super ? findNode(m_pFertilizeNode, {TagSuper, TagSuperPicture, TagSuperSprite})
                                    : findNode(m_pFertilizeNode, {TagNormal, TagNormalPicture, TagNormalSprite});
}

engine::MenuHandler NewFertilizeUI::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    // The view compares the text and not the pointers. The names must match those in the layout,
    // and an unknown one gets an empty handler.
    if (target == this && selector == "normalFertilizerClicked")
        return {this, &NewFertilizeUI::normalFertilizerClicked};
    if (target == this && selector == "superFertilizerClicked")
        return {this, &NewFertilizeUI::superFertilizerClicked};
    return {};
}

engine::ControlHandler NewFertilizeUI::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool NewFertilizeUI::onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node)
{
    // Pairs each name in the layout with the address of its field, so a further node needs only
    // one more entry.
    const std::pair<std::string_view, engine::Ref<engine::Node>*> members[] = {
        {"mainPanel", &mainPanel}, {"normalCount", &normalCount}, {"superCount", &superCount}};
    for (const auto& [member, field] : members)
        if (target == this && member == name)
        {
            *field = node;
            // Tells the loader that the node has found its owner; names outside the table give
            // false.
            return true;
        }
    return false;
}
