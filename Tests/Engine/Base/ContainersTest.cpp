/*
 * Pins down the order, equality and bounds rules of the containers and how a String reads as a
 * number. An array searches by equal value but removes by identity, a set tells objects apart by
 * identity, and a dictionary keeps its keys in order of insertion. A walk over any of them must
 * stand changes made by its own loop body, as it goes on with the elements that were there when it
 * began.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Set.h"
#include "Engine/Base/Values.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
// The cast is unchecked, so the array may hold nothing but Strings.
std::vector<std::string> texts(const Array* array)
{
    std::vector<std::string> result;
    for (Object* object : *array)
        result.push_back(static_cast<String*>(object)->text());
    return result;
}

std::vector<std::string> keys(const Dictionary* dictionary)
{
    std::vector<std::string> result;
    for (const auto& [key, value] : *dictionary)
        result.push_back(key);
    return result;
}
}

TEST(Array, KeepsOrderAndRefusesWhatIsOutside)
{
    Array* const array = Array::create();
    Ref<String> corn = String::create("corn");
    array->addObject(corn);
    array->insertObject(String::create("wheat"), 0);
    // An index past the end appends, and the null added below is dropped, which leaves four
    // elements.
    array->insertObject(String::create("rye"), 99);
    array->addObject(corn);
    array->addObject(nullptr);
    EXPECT_THAT(texts(array), ElementsAre("wheat", "corn", "rye", "corn"));
    EXPECT_EQ(array->indexOf(String::create("rye")), 2);
    EXPECT_FALSE(array->contains(nullptr));

    // The copy must keep its four elements whatever happens to the original below.
    const Array* const before = Array::create(array);
    // An equal string is not enough to remove, so wheat stays, and of the two corns the first
    // goes: wheat, rye, corn. The first exchange makes that corn, rye, wheat, and the calls with 3
    // and -1 lie outside and change nothing.
    array->removeObject(String::create("wheat"));
    array->removeObject(corn);
    array->exchange(0, 2);
    array->exchange(0, 3);
    array->removeAt(-1);
    EXPECT_THAT(texts(array), ElementsAre("corn", "rye", "wheat"));
    EXPECT_EQ(before->count(), 4);
    EXPECT_EQ(array->objectAtIndex(3), nullptr);
    EXPECT_EQ(Array::create()->last(), nullptr);
}

TEST(Array, MayBeChangedAndDroppedWhileItIsWalked)
{
    Ref<Array> array = Ref<Array>::adopt(new Array);
    for (const char* name : {"a", "b", "c"})
        array->addObject(Ref<String>::adopt(new String(name)));
    std::string seen;
    for (Object* object : *array)
    {
        seen += static_cast<String*>(object)->text();
        if (!array)
            continue;
        // Each round moves the first element to the end. After the first round the array is b, c,
        // a, so a walk by index over the live array would go on with c and miss b.
        array->addObject(array->first());
        array->removeObject(array->first());
        // This drops the sole reference in the middle of the walk, which must still reach c and
        // read its text.
        if (seen == "ab")
            array = nullptr;
    }
    EXPECT_EQ(seen, "abc");
}

TEST(Set, HoldsEachObjectOnce)
{
    Set* const set = Set::create();
    String* const touch = String::create("touch");
    set->add(touch);
    set->add(touch);
    // An equal text in another object is a second member.
    set->add(String::create("touch"));
    EXPECT_EQ(set->count(), 2);
    for (Object* each : *set)
        set->remove(each);
    EXPECT_EQ(set->any(), nullptr);
}

TEST(Dictionary, KeepsTheOrderOfItsKeys)
{
    Dictionary* const dictionary = Dictionary::create();
    for (int i = 0; i < 100; ++i)
        dictionary->setObject(Integer::create(i), "item" + std::to_string(i));
    for (int i = 0; i < 100; ++i)
        if (i % 20 != 5)
            dictionary->removeObjectForKey("item" + std::to_string(i));
    // Of the hundred keys 5, 25, 45, 65 and 85 are left. Replacing a value keeps the key's place,
    // while a key that was removed and set again goes to the end.
    dictionary->setObject(String::create("replaced"), "item25");
    dictionary->removeObjectForKey("item5");
    dictionary->setObject(String::create("again"), "item5");
    EXPECT_THAT(keys(dictionary), ElementsAre("item25", "item45", "item65", "item85", "item5"));
    EXPECT_EQ(dictionary->count(), 5);
    EXPECT_EQ(static_cast<String*>(dictionary->objectForKey("item25"))->text(), "replaced");
    EXPECT_EQ(dictionary->objectForKey("item6"), nullptr);

    // Adding and removing for ever must not fill it with gaps.
    for (int i = 0; i < 10000; ++i)
    {
        dictionary->setObject(dictionary, i);
        dictionary->removeObjectForKey(i);
    }
    EXPECT_EQ(dictionary->count(), 5);
}

TEST(Dictionary, FindsNumbersAndTheirTextsAlike)
{
    Dictionary* const numbers = Dictionary::create();
    numbers->setObject(String::create("seven"), 7);
    // The kind of the first key decides here: 7 came as a number, so "8" is listed as Integer 8.
    // The names below begin with a text, so their 8 is listed as "8".
    numbers->setObject(String::create("eight"), "8");
    EXPECT_EQ(numbers->objectForKey("7"), numbers->objectForKey(7));
    EXPECT_TRUE(numbers->hasNumberKeys());
    EXPECT_TRUE(numbers->allKeys()->contains(Integer::create(8)));
    // Only the plain spelling of a number matches it; a leading zero makes another key.
    EXPECT_EQ(numbers->objectForKey("07"), nullptr);

    Dictionary* const names = Dictionary::create();
    names->setObject(String::create("seven"), "7");
    names->setObject(String::create("eight"), 8);
    EXPECT_FALSE(names->hasNumberKeys());
    EXPECT_TRUE(names->allKeys()->contains(String::create("8")));

    // One key that is no number ends the number keys, but the earlier ones keep their place and
    // text.
    numbers->setObject(numbers->objectForKey(7), "name");
    EXPECT_FALSE(numbers->hasNumberKeys());
    EXPECT_THAT(keys(numbers), ElementsAre("7", "8", "name"));
    numbers->removeAll();
}

TEST(Dictionary, MayBeChangedWhileItIsWalked)
{
    Dictionary* const dictionary = Dictionary::create();
    for (const char* key : {"a", "b", "c"})
        dictionary->setObject(String::create(key), key);
    std::string seen;
    for (const auto& [key, value] : *dictionary)
    {
        // Key and value are still read after their entry is gone, so the walk has to hold them
        // itself. Though c is removed in the first round it is still visited, and the new entries
        // are not.
        dictionary->removeObjectForKey(key);
        dictionary->setObject(String::create("new"), "new" + key);
        dictionary->removeObjectForKey("c");
        seen += key + static_cast<String*>(value.get())->text();
    }
    EXPECT_EQ(seen, "aabbcc");
    EXPECT_THAT(keys(dictionary), ElementsAre("newa", "newb", "newc"));
}

TEST(String, ReadsTheNumberAtItsStart)
{
    // toInt() skips leading space, cuts -3.5 to -3 and stops at INT32_MAX. toBool() does not
    // follow the number: "+" and "nan" give 0 and are true, while empty text, "0" and "false" are
    // false.
    const struct
    {
        const char* text;
        int integer;
        double number;
        bool truth;
    } cases[] = {{"", 0, 0, false},    {"0", 0, 0, false},      {"false", 0, 0, false},
                 {"true", 0, 0, true}, {"12abc", 12, 12, true}, {" -3.5", -3, -3.5, true},
                 {"+7", 7, 7, true},   {"+", 0, 0, true},       {"99999999999", INT32_MAX, 99999999999, true},
                 {"nan", 0, 0, true}};
    for (const auto& each : cases)
    {
        const String string(each.text);
        EXPECT_EQ(string.toInt(), each.integer) << each.text;
        EXPECT_EQ(string.toDouble(), each.number) << each.text;
        EXPECT_EQ(string.toBool(), each.truth) << each.text;
    }
    EXPECT_EQ(String::create(nullptr)->text(), "");
    // 300 letters, the underscore and 0007 make 305, so long results must not be cut.
    EXPECT_EQ(String::createWithFormat("%s_%04d", std::string(300, 'x').c_str(), 7)->text().size(), 305u);
}
