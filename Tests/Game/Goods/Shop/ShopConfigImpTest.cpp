/*
 * Checks the table of shop classes: their numbers and names, the lists that stand as tabs under
 * them, and the search for the place of an item type. The shared configuration settles its tabs
 * when it is first built, so a change of catalogue or scene shows only after a purge. The fixture
 * purges it around each test and walks through the tabs to give them as one text.
 */
#include "Game/Goods/Shop/ShopConfigImp.h"

#include "Tests/Game/Goods/Shop/Catalogue.h"

namespace
{
class ShopConfigImpTest : public Catalogue
{
protected:
    /// The keys of the lists that a class shows, in the order of its tabs.
    std::string tabs(const char* className)
    {
        ShopConfigImp& config = *ShopConfigImp::sharedConfigImp();
        const int index = config.getIndexOfClassName(className, ShopTypeNormal);
        std::string text;
        const char* first = nullptr;
        config.getKindAtIndex(index, 0, first, ShopTypeNormal);
        const char* kind = first;
        // After the last tab the index wraps round to the first, so the walk ends when the first
        // key comes back. "animals, upgrader_animal" is read at 0 and 1, and 2 gives "animals"
        // again. The pointers are compared, not the texts. A class that isn't shown leaves the key
        // null, and the text stays empty.
        for (int tab = 1; kind && (tab == 1 || kind != first); ++tab)
        {
            text += std::string(text.empty() ? "" : ", ") + kind;
            config.getKindAtIndex(index, tab, kind, ShopTypeNormal);
        }
        return text;
    }
};
}

TEST_F(ShopConfigImpTest, KnowsItsClassesByNumberAndName)
{
    // Numbers run from 0 to 15. Outside them the name is empty, an unknown name gives -1, and
    // capitals count.
    EXPECT_EQ(ShopConfigImp::getShopTypeName(0), "store_limit");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(15), "Special");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(16), "");
    EXPECT_EQ(ShopConfigImp::getShopTypeName(-1), "");
    EXPECT_EQ(ShopConfigImp::getShopTypeIndex("Special"), 15);
    EXPECT_EQ(ShopConfigImp::getShopTypeIndex("special"), -1);
}

TEST_F(ShopConfigImpTest, ShowsWhatTheFarmCanUse)
{
    fill();
    EXPECT_EQ(tabs("Animals"), "animals, upgrader_animal");
    EXPECT_EQ(tabs("Decorations"), "decorations, flags");
    EXPECT_EQ(tabs("farm_theme"), "farm_theme");
    add(1, "decorations", "loop").setBoolValue("base", true);
    fill();
    EXPECT_EQ(tabs("Decorations"), "decorations, flags") << "as it was when the shop opened";
    // The tab for "base" depends on the catalogue having such an item, and is looked for only when
    // the configuration is built anew.
    ShopConfigImp::purgeSharedConfigImp();
    EXPECT_EQ(tabs("Decorations"), "decorations, flags, base");

    // The second farm has fewer tabs, and some classes vanish altogether. The scene has to be set
    // before the purge, so that the new configuration is built for it.
    controllers()->getSceneManager()->setCurrentScene(SceneTypeSecondFarm);
    ShopConfigImp::purgeSharedConfigImp();
    EXPECT_EQ(tabs("Animals"), "animals");
    EXPECT_EQ(tabs("Gears"), "gear, materials");
    EXPECT_EQ(tabs("Decorations"), "decorations, land_mark");
    for (const char* const absent : {"special_deal", "Collectable", "farm_theme"})
        EXPECT_EQ(tabs(absent), "") << absent;
}

TEST_F(ShopConfigImpTest, FindsWhereATypeOfItemsStands)
{
    fill();
    ShopConfigImp& config = *ShopConfigImp::sharedConfigImp();
    const struct
    {
        const char* kind;
        const char* subKind;
        const char* className;
        int tab;
    } cases[] = {{"trees", "Wood Tree", "Trees", 1},
                 {"gear", "upgrader_machine", "Gears", 2},
                 {"gear", "", "Gears", 0},
                 {"luckybox", "unknown", "Special", 0},
                 {"nothing", "", "Special", -1}};
    // An unknown kind within a known class falls back to tab 0. A type that no class has ends at
    // "Special" with tab -1, so callers have to check the tab and not just the class.
    for (const auto& one : cases)
    {
        int index = 0;
        int tab = 0;
        config.getTypeIdxAndKindNum(one.kind, one.subKind, index, tab, ShopTypeNormal);
        EXPECT_EQ(config.getClassName(index, ShopTypeNormal), one.className) << one.kind;
        EXPECT_EQ(tab, one.tab) << one.kind;
    }
}
