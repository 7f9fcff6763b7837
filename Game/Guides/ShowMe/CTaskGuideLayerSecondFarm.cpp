/*
 * Plays the guides of the second farm: the talk on the first visit, the one about wood trees, and
 * the ways there by ship and helicopter. They are state machines on m_nStep. An even step starts a
 * move, a message or a pause and leaves the number odd, and updates that come while it is odd do
 * nothing. Callbacks such as onCloseDadLetter and sceneMoveCallback carry the guide on to the next
 * even step. A step that can't find the node it should show dismisses the guide.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideStory.h"
#include "Game/Guides/GuideTag.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Plants/NewFertilizeUI.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/SlideWindow.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr float farmScale = 0.3f;

// Null ends the guide, because visit and explain in showSecondFarm dismiss on it.
GameMapExpandTile* findNextLand()
{
    GameMapExpandBlock* const land = controllers()->getMapTileController(-1)->getGameMapExpandBlock();
    return land ? land->getCurrentDependTile() : nullptr;
}
}

/// Between the game and what is said. It goes with the guide.
void CTaskGuideLayer::addMask(int darkness, int zOrder)
{
    constexpr float scale = 3;
    GameScene* const farm = GameScene::sharedInstance();
    // updateSecondFarm0 calls this again at later steps; the tag keeps a second mask from
    // darkening the first.
    if (farm->childByTag(GuideTag::taskGuideMask))
        return;
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, static_cast<uint8_t>(darkness)});
    mask->setRenderMaskEnabled(false); // the guide also points at the HUD's buttons
    mask->setScale(scale);
    mask->setAnchorPoint({0.5f, 0.5f});
    // The position below is the window's middle, so the mask has to be placed by its own middle to
    // reach equally far to all sides.
    mask->setIgnoreAnchor(false);
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    mask->setPosition(window.width / 2, window.height / 2);
    farm->addChild(mask, zOrder, GuideTag::taskGuideMask);
}

/// Darkens all but this.
void CTaskGuideLayer::shineOn(const Point& place, float radius, bool lockTouch)
{
    GlobalData::instance()->setIsLightOn(true);
    lightUp(place, radius, lockTouch);
}

// The first visit

void CTaskGuideLayer::updateSecondFarm0()
{
    // The letter belongs to step 2, so it is read without this mask.
    if (m_nStep > 3)
        addMask(30, BIG_ZORDER);
    if (m_nStep % 2 != 0)
        return;
    // The case sees the old number while m_nStep is already odd: in case 2 it is 3, and one more
    // increment leads to case 4.
    switch (m_nStep++)
    {
    case 0:
        if (GameScene::sharedInstance()->hasLayer("LightHouseComicPlayer"))
            return scheduleForLightHouseExit();
        // Without the comic nothing would move the guide on from 1, so it goes straight to the
        // letter.
        m_nStep = 2;
        return updateStep();
    case 2:
    {
        Node* const letter =
            CGuideStory::getLetterLayer("tutorial2_letter", {this, &CTaskGuideLayer::onCloseDadLetter});
        if (!letter)
            return dismiss();
        GameScene::sharedInstance()->addChild(letter, BIGGER_ZORDER, GuideTag::secondFarmLetter);
        return;
    }
    case 4:
        return showNPCTipsLayer("tutorial2_continue_or_not", true);
    case 6:
        return delayTime(0.2f);
    default:
        // Gives back the even number: at step 8, m_nStep is 9 by now, and 8 is passed.
        showSecondFarm(m_nStep - 1);
    }
}

void CTaskGuideLayer::onCloseDadLetter(engine::Object*)
{
    // Moving on can end the guide, so this reference holds the layer until the method returns.
    const engine::Ref<CTaskGuideLayer> alive(this);
    GameScene::sharedInstance()->removeChildByTag(GuideTag::secondFarmLetter);
    updateToNextStep();
}

/// The way back, the soil, and the land that waits.
void CTaskGuideLayer::showSecondFarm(int step)
{
    constexpr float radius = 30;
    constexpr float landRadius = 60;
    // The camera goes first and the explanation follows in the next even step, as explain takes
    // the node's place at the moment it is called.
    const auto visit = [this](Node* node)
    {
        if (!node)
            return dismiss();
        hideArrow();
        // The old light belongs to a place on the screen that the map is about to leave.
        lightUp({}, 0);
        sceneMoveToNode(node, 0.5f, 0.45f, moveSeconds, farmScale, {this, &CTaskGuideLayer::sceneMoveCallback});
    };
    const auto explain = [this](const Node* node, float size, const char* text)
    {
        if (!node)
            return dismiss();
        shineOn(middleOf(*node), size);
        showNPCTipsLayer(text, false);
    };
    switch (step)
    {
    case 8:
        return explain(findNode(hudOnScreen(), {HUDTag::root, HUDTag::mainMenu, HUDTag::switchFarm}), radius,
                       "tutorial2_change_farm");
    case 10:
        return visit(getOneSeedAreaBase());
    case 12:
    {
        const AreaBase* const plot = getOneSeedAreaBase();
        const Node* const picture = plot ? plot->m_baseSprite.get() : nullptr;
        // The picture is preferred to the plot's own node. Without a plot this passes null, which
        // ends the guide.
        return explain(picture ? picture : plot, radius, "tutorial2_soil");
    }
    case 14:
        return visit(findNextLand());
    case 16:
        return explain(findNextLand(), landRadius, "tutorial2_unlock");
    // Step 18 comes here, after the last explanation.
    default:
        dismiss();
    }
}

// Wood trees, of which the player has just tapped a ripe one: its panel offers saws

void CTaskGuideLayer::updateSecondFarm1()
{
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        if (!AreaBaseStatusUI::getOpen() || !AreaBaseStatusUI::getOpen()->getTools())
            return dismiss();
        GlobalData::instance()->setIsLightOn(true);
        if (m_pLightSpot)
            m_pLightSpot->setLockAllTouch(true);
        return delayTime(0.5f);
    case 2:
        return showNPCTipsLayer("tutorial2_oak_1", false);
    case 4:
        focusWateringCan(PlantTool::Normal, false, true);
        return showNPCTipsLayer("tutorial2_oak_2", false);
    case 6:
        focusWateringCan(PlantTool::Super, false, true);
        return showNPCTipsLayer("tutorial2_oak_3", false);
    default:
        dismiss();
        showSlides("Guide_sneezewood.ccbi");
    }
}

// The ways there

void CTaskGuideLayer::updateGoToSecondFarm()
{
    constexpr int shipPicture = 100;
    constexpr float radius = 100;
    LayerPanZoom* const map = GameScene::sharedInstance()->getPanZoomLayer();
    if (m_nStep == 0)
    {
        Node* const ship = findNode(map, {kShipTag});
        if (!ship)
            return dismiss(); // on the island
        // Raised before the move starts, so that updates on the way stop at the test for 2.
        ++m_nStep;
        Node* const picture = ship->childByTag(shipPicture);
        return sceneMoveToNode(picture ? picture : ship, 0.5f, 0.5f, moveSeconds, map->maxScale(),
                               {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    if (m_nStep != 2)
        return;
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    // The move has brought the ship to the middle of the window, so the light goes there without
    // asking for the node's place.
    shineOn({window.width / 2, window.height / 2}, radius, true);
    pointAtMiddle();
}

void CTaskGuideLayer::updateHelicopterGuide()
{
    if (!checkFarm(SceneTypeSecondFarm))
        return;
    Node* const heliport = findNode(GameScene::sharedInstance()->getPanZoomLayer(), {kHeliportTag});
    if (!heliport)
        return dismiss();
    // The place for the arrow is taken at step 2, after the move; before it, the heliport would
    // still stand elsewhere on the screen.
    if (m_nStep == 0)
    {
        ++m_nStep;
        sceneMoveToNode(heliport, 0.5f, 0.5f, moveSeconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    else if (m_nStep == 2)
        showArrow(heliport->convertToWorldSpace({}), true, true);
}
