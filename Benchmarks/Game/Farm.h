/*
 * Sets up a farm that benchmarks can build, show and pan without a visible window. The constructor
 * only prepares the surroundings and writes the records of the objects; fetch() unpacks the files
 * of an item, build() makes the map out of the records, and show() puts that map under a camera
 * and draws a first frame. They are called in this order, and pan() makes sense only after show().
 * The destructor takes the map, the scene and the view away from the shared instances again.
 */
#pragma once

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/ShaderLib.h"
#include "Host/Window.h"
#include "Library/Files/CZipUnziper.h"
#include "Tests/Support/GameServices.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <functional>
#include <memory>
#include <vector>

/// A home farm full of a few kinds of things, in the middle of the land, on a surface off screen.
class Farm
{
public:
    using Items = std::vector<engine::Ref<StoreData>>;

    /// The kinds take turns. The last parameter may change each record before its object is made.
    Farm(const Items& items, int64_t count, const std::function<void(AreaData&)>& prepare = {})
    {
        getApp()->getResourceManager()->setCacheRootPath((m_files.folder + "Resources").c_str());
        initShaderLib();
        getApp()->getTextureManager()->setPlistToTexEnabled(true); // as the server says
        m_view.setFrameSize(screen);
        m_view.setDesignResolution(screen.width, screen.height, engine::View::showAll);
        engine::Director::instance()->setView(&m_view);
        engine::Director::instance()->replaceScene(engine::Scene::create());

        GlobalData* const data = GlobalData::instance();
        // The longest side of any kind, in tiles. It becomes the width of a grid cell, so objects
        // of different kinds don't overlap.
        int size = 1;
        for (StoreData* const item : items)
        {
            data->getStoreDict()->setObject(item, std::to_string(item->getId()));
            size = std::max({size, item->getIntValue("size_x"), item->getIntValue("size_y")});
        }
        data->setCurrentMapSize({landSize, landSize});
        // The records belong to the shared GlobalData, not to this farm, so those of an earlier
        // farm might still be there.
        m_records.clearAll();
        // The smallest square grid that holds all objects, centred on the land. 1,000 objects of 2
        // by 2 tiles need 32 columns, which are 64 tiles wide, so the corner is (120 - 64) / 2 =
        // 28. 3,600 of them need 60 columns and fill the land exactly; with more, the corner would
        // be negative.
        const int columns = static_cast<int>(std::ceil(std::sqrt(count)));
        const int corner = (landSize - columns * size) / 2;
        for (int i = 0; i < count; ++i)
        {
            // The remainder needs at least one kind whenever the count is above 0.
            const auto record =
                engine::Ref<AreaData>::adopt(new AreaData(items[static_cast<size_t>(i) % items.size()]));
            record->setObjectId(i + 1);
            // Fills row by row: with 32 columns of size 2 and a corner of 28, i = 33 comes to
            // column 1 of row 1, which is tile (30, 30).
            record->setPosX(corner + i % columns * size);
            record->setPosY(corner + i / columns * size);
            if (prepare)
                prepare(*record);
            m_records.addObject(record);
        }
    }
    ~Farm()
    {
        // The members are destroyed only after this body, so the window and the services still
        // stand while the last frame is drawn without the scene.
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
        m_records.clearAll();
        engine::Director::instance()->replaceScene(nullptr);
        engine::Director::instance()->drawFrame();
        engine::Director::instance()->setView(nullptr);
    }

    /// What a player's phone has fetched of an item. Its packages lie in a folder of their kind.
    static void fetch(const std::string& kind, int itemId)
    {
        // The underscore keeps apart ids that begin alike: item 240 looks for "240_" and doesn't
        // take the packages of 2403.
        const std::string start = std::to_string(itemId) + "_";
        for (const auto& file : std::filesystem::directory_iterator(CONTENT_FOLDER "/../server/static/assets/" + kind))
            if (const std::string name = file.path().filename();
                name.starts_with(start) && name.find("neighbor") == std::string::npos)
                Zentik::CZipUnziper::extractZipFile(file.path(), QMUtils::getResourcePath().c_str(), false);
    }
    // Can be called again: it makes a new map from the same records and lets go of the old one.
    // The scene gets the map before loading starts, and loading goes on in steps until the map
    // says that it is complete.
    void build()
    {
        map = engine::Ref<GameMap>::adopt(new GameMap(landSize, landSize, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        map->beginLoadMap();
        while (!map->isLoadCompleted())
            map->loadMapObject();
    }
    void show(float scale)
    {
        camera = LayerPanZoom::create();
        GameScene::sharedInstance()->setPanZoomLayer(camera);
        camera->addChild(map);
        camera->setScale(scale);
        engine::Director::instance()->getRunningScene()->addChild(camera);
        MapAreaBase* const land = map->getMainMapArea();
        // Where the camera must stand for tile (60, 60) to be in the middle of the screen, at
        // (480, 320). If that tile now appears at (700, 500), the camera moves by (-220, -180).
        // The scale is set and the camera is in the scene before this, since both count in the
        // conversion to world space.
        m_middle = camera->getPosition() + engine::Point(screen.width / 2, screen.height / 2) -
                   land->convertToWorldSpace(land->convertToScreen(landSize / 2, landSize / 2));
        pan({});
        engine::Director::instance()->drawFrame();
    }
    // The offset counts from the middle of the land, not from the last position, so repeated calls
    // don't add up.
    void pan(const engine::Point& offset) { camera->setPosition(m_middle + offset); }

    engine::Ref<GameMap> map;
    // A plain pointer that is null until show(); the running scene holds the camera after that.
    LayerPanZoom* camera = nullptr;

private:
    /// The game's own files, and a folder for what it fetches.
    struct GameFiles
    {
        GameFiles()
        {
            engine::Files::setRoots(CONTENT_FOLDER "/", folder);
            for (const char* const packaged : {"images", "layouts"})
                engine::Files::addSearchPath(packaged);
        }
        ~GameFiles() { engine::Files::setRoots("", folder); }

        const std::string folder = std::filesystem::temp_directory_path() / "meadowrun-benchmarks/";
    };

    static constexpr int landSize = 120;
    static constexpr engine::Size screen = {960, 640};

    // The order of these members matters: the file roots are set before the window opens, and the
    // services come after its context is announced. They are destroyed in reverse.
    const GameFiles m_files;
    const std::unique_ptr<Window> m_window = []
    {
        std::unique_ptr<Window> window = Window::open("Benchmark", 960, 640, true);
        engine::gl::contextCreated();
        return window;
    }();
    const GameServices m_services;
    engine::View m_view;
    MapData& m_records = *GlobalData::instance()->getMapData(SceneTypeDefault);
    engine::Point m_middle;
};
