/*
 * Rebuilds the store texts that GlobalData holds from a document's "data" section, as one inner
 * dictionary for each item id. The base class hands the document to internalProcess, which fills
 * the shared dictionary and gives it back to the base for merging and saving.
 */
#include "Game/Session/WebService/Configuration/GetStoreLang.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"

#include <string_view>

GetStoreLang::GetStoreLang() : IncrementUpdatable("store_lang", "getStoreLang") {}

void GetStoreLang::internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes)
{
    Zentik::IDataObject* const data = getItems(document, "Store Lang data is invalid for missing data section.");
    // Leaving before removeAll() keeps the texts already held; getItems has set the error by then.
    if (!data)
        return;
    internalProcessPre(document, changes);
    engine::Dictionary* const texts = GlobalData::instance()->getStoreLang();
    texts->removeAll();
    for (const auto [id, value] : Zentik::DataMembers(data))
        texts->setObject(parseItem(id, value), id);
    internalProcessPost(document, changes, texts);
}

engine::Object* GetStoreLang::parseItem(const char*, Zentik::IDataObject* texts)
{
    engine::Dictionary* const item = engine::Dictionary::create();
    for (const auto [key, value] : Zentik::DataMembers(texts))
    {
        // {"title": "A", "post": ["x", "y"]} gives a string under "title" and an array of two
        // strings under "post". A "post" that is no array is left out.
        if (std::string_view(key) != "post")
        {
            item->setObject(engine::String::create(value->getString()), key);
            continue;
        }
        if (!value->isArray())
            continue;
        engine::Array* const posts = engine::Array::create();
        for (Zentik::IDataObject* const post : Zentik::DataElements(value))
            posts->addObject(engine::String::create(post->getString()));
        item->setObject(posts, key);
    }
    return item;
}
