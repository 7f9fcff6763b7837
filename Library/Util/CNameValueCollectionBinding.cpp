/*
 * Makes the collection usable from scripts under its C++ method names. The registration happens as
 * a side effect of initialising a static object, so no code has to call it.
 */
#include "Engine/Script/ScriptClass.h"
#include "Library/Util/CNameValueCollection.h"

namespace Zentik
{
// Each name is paired with a member pointer, so a changed signature in the class changes what
// scripts call. The writers, getMap and addUInt64 are not registered.
static const auto binding = engine::ScriptClass<CNameValueCollection>("Library", "CNameValueCollection")
                                .method("addEntry", &CNameValueCollection::addEntry)
                                .method("addInt32", &CNameValueCollection::addInt32)
                                .method("addInt64", &CNameValueCollection::addInt64)
                                .method("addFloat", &CNameValueCollection::addFloat)
                                .method("addBoolean", &CNameValueCollection::addBoolean)
                                .method("addBooleanInt", &CNameValueCollection::addBooleanInt)
                                .method("addArrayEntry", &CNameValueCollection::addArrayEntry)
                                .method("getValue", &CNameValueCollection::getValue)
                                .method("count", &CNameValueCollection::count)
                                .method("clear", &CNameValueCollection::clear);
}
