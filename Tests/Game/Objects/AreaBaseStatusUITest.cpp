/*
 * Opens the status panel over objects that began at a chosen time, and checks the progress and the
 * price for finishing early. The fixture builds item, record, object and panel in that order, each
 * from the one before. The start time is set back instead of waiting, so one call to open reaches
 * any point of the hour an object takes.
 */
#include "Game/Objects/Popups/AreaBaseStatusUI.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Stage.h"

using engine::Ref;

namespace
{
class AreaBaseStatusUITest : public ActionQueue
{
protected:
    // The search path comes first, since the texture sheet and the sprites are looked up by
    // relative names.
    AreaBaseStatusUITest()
    {
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
    }

    /// An object that began so many seconds ago, with its panel on the stage.
    Ref<AreaBaseStatusUI> open(const char* type, const char* collectType, int secondsAgo)
    {
        const auto item = Ref<StoreData>::adopt(new StoreData);
        item->setId(2401);
        item->setType(type);
        item->setName("Flower bed");
        item->setIntValue("collect_in", 3600);
        item->setStringValue("collect_type", collectType);
        item->setIntValue("collect_content", 2401);
        item->setStringValue("speedup_type", "op");
        const auto record = Ref<AreaData>::adopt(new AreaData(item));
        // Counted from the server's clock: with 2700 the object has 900 of its 3600 seconds left.
        record->setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()) - secondsAgo);
        object = Ref<AreaBase>::adopt(new AreaBase(record));
        object->m_baseSprite = engine::Sprite::create("localItemResources/2401.png");
        object->m_baseSprite->setScale(1.5f);
        object->addChild(object->m_baseSprite);
        auto panel = Ref<AreaBaseStatusUI>::adopt(new AreaBaseStatusUI(object));
        panel->createView();
        panel->setPosition(569, 360);
        stage.add(panel);
        stage.run(12);
        return panel;
    }

    Stage stage{{1138, 640}};
    // The object of the latest open; the next call replaces it. Declared after the stage, it is
    // released before the stage.
    Ref<AreaBase> object;
};
}

TEST_F(AreaBaseStatusUITest, ShowsWhatIsLeft)
{
    const Ref<AreaBaseStatusUI> busy = open("decorations", "", 1790);
    stage.save("status_plain");
    // 1790 of 3600 seconds are 49.7 percent, shown as 50.
    EXPECT_EQ(busy->getRemainingProcessTimeInPercentage(), 50);
    busy->removeFromParent();
    const Ref<AreaBaseStatusUI> last = open("decorations", "", 3580);
    // 3580 of 3600 seconds are 99.4 percent, which must not be shown as 100 while time is left.
    EXPECT_EQ(last->getRemainingProcessTimeInPercentage(), 99) << "closed before the end";
    last->removeFromParent();
    const Ref<AreaBaseStatusUI> collecting = open("collectable", "barn", 2700);
    stage.save("status_collectable");
    EXPECT_EQ(collecting->getSpeedupCount(), 36);
}
