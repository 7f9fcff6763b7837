#include "Library/Util/CHashDict.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/FReference.h"

#include <gtest/gtest.h>

using engine::Integer;
using engine::Ref;

TEST(HashDict, KeepsTextAndNumberKeysApart)
{
    const auto one = Ref<Integer>::adopt(new Integer(1));
    const auto two = Ref<Integer>::adopt(new Integer(2));
    CHashDict dictionary;
    dictionary.setObject(one, "7");
    dictionary.setObject(two, 7);
    dictionary.setObject(nullptr, 8);
    EXPECT_EQ(dictionary.objectForKey("7"), one);
    EXPECT_EQ(dictionary.objectForKey(7), two);
    EXPECT_EQ(dictionary.count(), 2u);
    EXPECT_EQ(dictionary.allObjects()->count(), 1);

    dictionary.setObject(two, "7");
    EXPECT_EQ(one->getRetainCount(), 2) << "the array of all objects still holds it";
    dictionary.removeAllObjects();
    EXPECT_EQ(dictionary.count(), 0u);
    EXPECT_EQ(dictionary.objectForKey("7"), nullptr);
    EXPECT_EQ(two->getRetainCount(), 1);
}

TEST(Reference, HoldsOneCount)
{
    auto* const object = new Integer(1);
    const FReference<Integer> taken(object);
    EXPECT_EQ(object->getRetainCount(), 1);
    {
        FReference<Integer> copy = taken;
        const FReference<Integer> retained(object, true);
        EXPECT_EQ(object->getRetainCount(), 3);
        copy = FReference<Integer>();
        EXPECT_EQ(object->getRetainCount(), 2);
    }
    EXPECT_EQ(object->getRetainCount(), 1);
}

TEST(StringHelper, MakesEngineTexts)
{
    using Zentik::CStringHelper;
    const engine::Array* const tokens = CStringHelper::tokenizeString("a,,b", ",");
    ASSERT_EQ(tokens->count(), 2);
    EXPECT_STREQ(static_cast<engine::String*>(tokens->last())->c_str(), "b");
    EXPECT_EQ(CStringHelper::tokenizeString(nullptr, ",")->count(), 0);
    EXPECT_STREQ(CStringHelper::getCStringFromUInt64(UINT64_MAX)->c_str(), "18446744073709551615");
    EXPECT_STREQ(CStringHelper::getCStringFromDouble(2.5)->c_str(), "2.500000");
    EXPECT_EQ(CStringHelper::getIntValueFromCString(CStringHelper::getCString("12x")), 12);
    EXPECT_EQ(CStringHelper::copyStr(""), nullptr);
}
