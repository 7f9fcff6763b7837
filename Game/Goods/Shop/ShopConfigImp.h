#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

namespace engine
{
class Array;
}

/// Which shop layout is meant.
enum ShopType : int
{
    ShopTypeNormal = 1,
    ShopTypeToken = 2, ///< the token store, with a class for each kind of token
    ShopTypeCustom = 3 ///< the classes that a caller has named
};

/// One shop class: its item types, tab lists and tab titles.
struct ShopConfigData
{
    std::string name;
    std::vector<std::string> types;
    std::map<int, std::string> kinds;             ///< by tab: the key of the list that it shows
    std::vector<std::string> titles;              ///< keys of texts
    std::vector<std::string> titlesForSecondFarm; ///< in place of them, if there are any
};

/// Decides which classes and tabs the shop shows. It holds for the farm, map and catalogue of the moment at which it
/// was made; purge it after a change. Classes are found by name, since their numbers differ between farms.
class ShopConfigImp : public engine::Object
{
public:
    static ShopConfigImp* sharedConfigImp();
    /// The next one is made anew.
    static void purgeSharedConfigImp();

    /// Empty for a number without a class.
    static std::string getShopTypeName(int index);
    /// -1 for an unknown name.
    static int getShopTypeIndex(const std::string& name);

    ~ShopConfigImp() override;

    void initShopConfigs();
    void initCustomConfigs(const std::vector<std::string>& names);
    void purgeCustomConfigs() { m_custom.reset(); }

    int getCount(ShopType type);
    int getForeCount() const { return 0; }
    /// Empty past the end.
    std::string getClassName(int classIndex, ShopType type);
    /// -1 for a class that the shop doesn't have.
    int getIndexOfClassName(const std::string& name, ShopType type);
    /// Keys of the tabs' titles, null for none, and how many tab buttons to show.
    void getTabNumAndKeyAtIndex(int classIndex, const char*& key1, const char*& key2, const char*& key3, int& count,
                                ShopType type);
    /// The key of the list that a tab shows, null for none.
    void getKindAtIndex(int classIndex, int tab, const char*& kind, ShopType type);
    /// Where a type of items stands; -1 when it doesn't.
    void getTypeIdxAndKindNum(const char* kind, const char* subKind, int& classIndex, int& tab, ShopType type);
    /// The same for a decoration that is sold as a purchase pack.
    void getTypeIdxAndKindNum(int itemId, int& classIndex, int& tab);

    bool isDiscountDeco(int itemId);
    /// Ids, as texts, of the decorations sold as purchase packs: an array for each tab.
    engine::Array* getDiscountDecoCfg();
    int getDiscountDecoNum();

private:
    using Classes = std::vector<ShopConfigData>;

    ShopConfigImp();
    /// Null for a class that this farm doesn't have.
    std::unique_ptr<ShopConfigData> getShopConfig(const std::string& name);
    Classes* getTargetConfig(ShopType type);
    /// Null past the end.
    const ShopConfigData* getClass(int classIndex, ShopType type);

    static inline ShopConfigImp* s_instance = nullptr;

    std::unique_ptr<Classes> m_normal;
    std::unique_ptr<Classes> m_discount;
    std::unique_ptr<Classes> m_token;
    std::unique_ptr<Classes> m_custom;
    engine::Ref<engine::Array> m_discountDecos;
    std::vector<std::set<int>> m_discountDecoIds;
};
