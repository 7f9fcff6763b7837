/*
 * Tests how farm objects take up tiles, receive taps, turn, move, bob and know whether they are in
 * view. The fixture puts a map into the shared GameScene and onto a stage; place adds objects to
 * that map, and look moves the map until an object is in the middle. Taps then run through the
 * stage's touch handling and are counted by TestObject. Moves go into the action queue, whose
 * posted body the test reads.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/Sprite.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Stage.h"

using engine::Point;
using engine::Ref;
using engine::Sprite;

namespace
{
/// Keeps what it is told by the player's finger.
struct TestObject : AreaBase
{
    using AreaBase::AreaBase;
    // The base class decides whether the touch is its own; only a claimed touch adds one, as true
    // counts as 1.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override
    {
        const bool claims = AreaBase::ccTouchBegan(touch, event);
        taps += claims;
        return claims;
    }
    int taps = 0;
};

// Place and size in tiles, not in pixels.
struct Footprint
{
    int x;
    int y;
    int width;
    int depth;
};

// The item may be flipped, which the test of turning relies on. Object id 0 is used for objects
// that are not put on the map.
Ref<AreaData> makeRecord(const Footprint& place, int objectId)
{
    const auto item = Ref<StoreData>::adopt(new StoreData);
    item->setId(1000);
    item->setType("decorations");
    item->setBoolValue("flipable", true);
    const auto record = Ref<AreaData>::adopt(new AreaData(item));
    record->setObjectId(objectId);
    record->setPosX(place.x);
    record->setPosY(place.y);
    record->setSizeX(place.width);
    record->setSizeY(place.depth);
    return record;
}

/// A farm of 48 x 48 tiles on a window that shows its middle.
class AreaBaseTest : public ActionQueue
{
protected:
    // The size is set in the shared data before the map of the same size is built, and the scene
    // learns of the map before objects are placed.
    AreaBaseTest()
    {
        GlobalData::instance()->setCurrentMapSize({48, 48});
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);
        stage.run();
    }
    // The scene is shared and outlives the fixture, so its pointer to this map has to be cleared
    // for the next test.
    ~AreaBaseTest() override
    {
        map->removeFromParent();
        GameScene::sharedInstance()->gameMap = nullptr;
    }

    // Returns a reference, so that the test can go on asking the object while the map holds it
    // too.
    Ref<TestObject> place(const Footprint& footprint, int objectId)
    {
        auto object = Ref<TestObject>::adopt(new TestObject(makeRecord(footprint, objectId)));
        map->addObject(object);
        return object;
    }
    /// Brings the object into the middle of the window.
    void look(AreaBase* object, float zoom)
    {
        // The zoom goes first, because it changes where the object lies in the window. The map
        // then moves by what is missing to (240, 160): an object at (300, 100) needs a shift of
        // (-60, 60).
        map->setScale(zoom);
        map->setPosition(map->getPosition() + Point(240, 160) - object->convertToWorldSpace({}));
        stage.run();
    }

    Stage stage;
    Ref<GameMap> map;
};
}

TEST_F(AreaBaseTest, FootprintsAreDiamondsAroundTheOrigin)
{
    // Half the width is 7.5 and half the height 3.5 for each tile of width plus depth. One by one
    // gives 15 and 7, two by one gives 22.5 and 10.5. The longer side also moves the bottom and
    // top corners off the middle, to x -7.5 and 7.5.
    const struct
    {
        Footprint size;
        Point corners[4]; ///< bottom, left, right, top
    } cases[] = {{{1, 1, 1, 1}, {{0, -7}, {-15, 0}, {15, 0}, {0, 7}}},
                 {{1, 1, 2, 1}, {{-7.5f, -10.5f}, {-22.5f, -3.5f}, {22.5f, 3.5f}, {7.5f, 10.5f}}}};
    for (const auto& c : cases)
    {
        TestObject object(makeRecord(c.size, 0));
        for (int i = 0; i < 4; ++i)
        {
            EXPECT_EQ(object.getVertex(i), c.corners[i]);
            EXPECT_TRUE(object.isTouched(c.corners[i])) << "edges count";
            // One percent beyond the corner is already outside.
            EXPECT_FALSE(object.isTouched(c.corners[i] * 1.01f));
        }
        EXPECT_TRUE(object.isTouched(Point()));
    }
}

TEST_F(AreaBaseTest, ATapReachesTheObjectUnderItAtEveryZoom)
{
    const Ref<TestObject> back = place({10, 10, 2, 2}, 1);
    const Ref<TestObject> front = place({12, 10, 3, 2}, 2);
    EXPECT_GT(front->getZOrder(), back->getZOrder());
    for (const float zoom : {0.3f, 1.0f, 2.0f})
    {
        look(front, zoom);
        back->taps = front->taps = 0;
        // Taps the front object near its bottom corner and the back one near its top, at 0.8 of
        // the way, so the two points lie well apart. Both are computed after look, as each zoom
        // moves them.
        stage.tap(front->convertToWorldSpace(front->getVertex(0) * 0.8f));
        stage.tap(back->convertToWorldSpace(back->getVertex(3) * 0.8f));
        EXPECT_EQ(front->taps, 1) << zoom;
        EXPECT_EQ(back->taps, 1) << zoom;
    }
    // The last round left one tap on each, so the sum of 2 shows that neither the hidden object
    // nor the disabled one took another.
    front->setVisible(false);
    stage.tap(front->convertToWorldSpace({}));
    back->setInteractEnabled(false);
    stage.tap(back->convertToWorldSpace({}));
    map->setState(GameMapState_mapEdit);
    EXPECT_EQ(front->taps + back->taps, 2);
}

TEST_F(AreaBaseTest, TurningMirrorsTheObjectAndKeepsItsCorner)
{
    const Ref<TestObject> object = place({10, 10, 2, 3}, 1);
    object->m_baseSprite = Sprite::create();
    object->m_baseSprite->setPosition(5, 8);
    object->rotateObject();
    // Width and depth change places while the tile at (10, 10) stays.
    EXPECT_EQ(object->getRect(), (AreaBaseRect{10, 10, 3, 2}));
    EXPECT_EQ(object->m_areaData->getFlipped(), 1);
    EXPECT_EQ(object->m_baseSprite->getPosition(), Point(-5, 8));
    EXPECT_EQ(object->m_baseSprite->getScaleX(), -1);
    // Five tiles of width plus depth times 7.5; turning does not change the sum.
    EXPECT_EQ(object->getVertex(2).x, 37.5f);
    object->rotateObject();
    EXPECT_EQ(object->getRect(), (AreaBaseRect{10, 10, 2, 3}));
}

TEST_F(AreaBaseTest, AScriptsMoveIsSavedWithTheMachinesOption)
{
    const Ref<TestObject> object = place({14, 20, 1, 1}, 7);
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // The key is made of the tile, column 10 and row 20.
    defaults->setInt("QM10_20", 3);
    // The tile passed in is the one the object came from. It stands on (14, 20), so the 3 kept for
    // the old tile goes to that key and the old key reads 0.
    object->finalizePosition({10, 20}, 0);
    EXPECT_EQ(defaults->getInt("QM10_20"), 0);
    EXPECT_EQ(defaults->getInt("QM14_20"), 3);
    object->finalizePosition({30, 20}, 0);
    // The default of -1 tells a missing entry from a stored 0.
    EXPECT_EQ(defaults->getInt("QM30_20", -1), -1) << "nothing is kept for a tile without an option";
    // The moves wait in the queue until they are posted; only then is there a body to read.
    queue.postActions(true);
    const rapidjson::Document body = readBody();
    const auto& action = body["data"][1]["queue"][0];
    EXPECT_STREQ(action["method"].GetString(), "move_object");
    answer("{}");
}

TEST_F(AreaBaseTest, ATappedObjectBobsAndStandsAsBefore)
{
    const Ref<TestObject> object = place({10, 10, 2, 2}, 1);
    Sprite* const picture = Sprite::create();
    picture->setContentSize({40, 60});
    picture->setPosition(3, 20);
    object->m_baseSprite = picture;
    object->addChild(picture);
    look(object, 1);
    stage.tap(object->convertToWorldSpace({}));
    // Three frames in, the picture is still pressed down.
    stage.run(3);
    EXPECT_LT(picture->getScaleY(), 1);
    // A second start during the first must not take the squeezed size or shifted place as the one
    // to return to.
    object->runBobbingAnimation(true); // once is enough
    stage.run(60);
    EXPECT_EQ(picture->getScaleY(), 1);
    EXPECT_EQ(picture->getPosition(), Point(3, 20));
    EXPECT_EQ(picture->getAnchorPoint(), Point(0.5f, 0.5f));
}

// The object lies on the map and the copy in a panel, with the same tiles. Moving the camera 5000
// away puts only the object on the map out of bounds.
TEST_F(AreaBaseTest, ACopyInAPanelShowsWhereverTheCameraIs)
{
    const Ref<TestObject> object = place({10, 10, 2, 2}, 1);
    const Ref<TestObject> copy = Ref<TestObject>::adopt(new TestObject(makeRecord({10, 10, 2, 2}, 0)));
    const Ref<engine::Node> panel(engine::Node::create());
    panel->addChild(copy);
    const Ref<LayerPanZoom> camera(LayerPanZoom::create());
    camera->setPosition(Point(-5000, 0));
    GameScene::sharedInstance()->setPanZoomLayer(camera.get());
    EXPECT_TRUE(object->isOutOfBounds());
    EXPECT_FALSE(copy->isOutOfBounds());
    // The camera ends with this test, the shared scene does not.
    GameScene::sharedInstance()->setPanZoomLayer(nullptr);
}
