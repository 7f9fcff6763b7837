/*
 * Checks the ring of buttons around an object that is being moved: which buttons it has for a
 * decoration, for a plot of soil and in the editor, and what they do. The fixture sets up
 * graphics, textures and a map that the game scene points to, since the ring is built from these.
 * Taps go through the stage and the touch dispatcher as real ones do, while a delegate behind the
 * ring counts those that get through.
 */
#include "Game/Objects/Popups/MoveSelectionPopup.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Files/Files.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Stage.h"

using engine::Ref;

namespace
{
/// Lies behind everything.
struct Farm : engine::TouchDelegate
{
    // Counts each touch that reaches it and claims none, so it changes nothing for the others.
    bool ccTouchBegan(engine::Touch*, engine::Event*) override
    {
        ++taps;
        return false;
    }
    int taps = 0;
};

// Stands in for the editor: an object with a method that the ring can call, which counts the
// calls.
struct Editor : engine::Object
{
    void onTick() { ++ticks; }
    int ticks = 0;
};

class MoveSelectionPopupTest : public ActionQueue
{
protected:
    // The graphics come first, as the texture sheet is loaded into them and the buttons take their
    // pictures from it.
    MoveSelectionPopupTest()
    {
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
    }
    // The scene is shared by all tests, so it must not keep the map of one that has ended. This
    // body runs before the members are destroyed, while the map is still there.
    ~MoveSelectionPopupTest() override { GameScene::sharedInstance()->gameMap = nullptr; }

    // Makes an object with the least that the ring asks for. The type decides about the buttons,
    // and the item has to be flipable for the rotate button to work.
    Ref<AreaBase> makeObject(const char* type)
    {
        const auto item = Ref<StoreData>::adopt(new StoreData);
        item->setId(2401);
        item->setType(type);
        item->setBoolValue("flipable", true);
        return Ref<AreaBase>::adopt(new AreaBase(Ref<AreaData>::adopt(new AreaData(item))));
    }
    // The buttons are children of the menu and not of the ring itself. The result is null when the
    // ring has no such button, but the menu has to exist, so createView comes first.
    engine::Node* button(MoveSelectionPopup* ring, int tag)
    {
        return ring->childByTag(MoveRingTag::menu)->childByTag(tag);
    }

    Stage stage{{1138, 640}};
    Ref<GameMap> map;
};
}

TEST_F(MoveSelectionPopupTest, HasTheButtonsThatItsObjectNeeds)
{
    map->setState(GameMapState_move);
    const Ref<AreaBase> flowers = makeObject("decorations");
    MoveSelectionPopup* const ring = MoveSelectionPopup::create(flowers, false, false);
    ring->createView(false, false, false);
    ring->setPosition(569, 300);
    stage.add(ring);
    stage.run();
    stage.save("move_ring");
    EXPECT_TRUE(button(ring, MoveRingTag::store));
    EXPECT_FALSE(button(ring, MoveRingTag::soilSell));
    EXPECT_FLOAT_EQ(ring->getBgSprite()->getScaleX(), 4.0f / 3);

    // The point lies inside the button, 30 by 30 from its corner, and is turned into a place on
    // the stage.
    stage.tap(button(ring, MoveRingTag::rotate)->convertToWorldSpace({30, 30}));
    EXPECT_EQ(flowers->m_areaData->getFlipped(), 1);
    ring->disableTick();
    EXPECT_FALSE(ring->getTickBtn()->isEnabled());
    Farm farm;
    engine::TouchDispatcher* const touches = engine::Director::instance()->getTouchDispatcher();
    // Registered as a listener that doesn't swallow, it would count the tap if the ring let it
    // through.
    touches->addTargetedDelegate(&farm, 1, false);
    stage.tap(button(ring, MoveRingTag::tick)->convertToWorldSpace({30, 30}));
    // A disabled tick still keeps the tap to itself. Otherwise the farm behind would react to a
    // finger that was meant for the ring.
    EXPECT_EQ(farm.taps, 0);
    // The delegate is a local variable, so the dispatcher has to forget it before the test ends.
    touches->removeDelegate(&farm);

    const Ref<AreaBase> plot = makeObject("soil");
    MoveSelectionPopup* const plotRing = MoveSelectionPopup::create(plot, false, false);
    plotRing->createView(false, false, false);
    EXPECT_TRUE(button(plotRing, MoveRingTag::soilSell));
}

TEST_F(MoveSelectionPopupTest, TheEditorsFunctionsRunInPlaceOfItsOwn)
{
    const auto editor = Ref<Editor>::adopt(new Editor);
    // This ring has no object at all, so its buttons have to do without one.
    const auto ring = Ref<MoveSelectionPopup>::adopt(new MoveSelectionPopup(nullptr, false, true, true));
    ring->createView(false, false, true);
    ring->setTickFuncCallback(engine::CallFunction::create(engine::Callback<>{editor.get(), &Editor::onTick}));
    EXPECT_TRUE(button(ring, MoveRingTag::sell));
    // Pressed twice, because the function has to outlast its first use.
    ring->tickPressed();
    ring->tickPressed();
    EXPECT_EQ(editor->ticks, 2);
}
