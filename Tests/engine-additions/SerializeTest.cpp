/*
 * Checks the binary stream that records are saved through: the exact bytes it writes, reading them
 * back, undoing a failed read, and saving to files. Two helpers turn a streamed value and a list
 * of byte values into strings, so that both sides of a comparison have the same type. The file
 * test compares records by their streamed bytes as well, so it relies on what the byte tests
 * establish.
 */
#include "Engine/Files/Files.h"
#include "engine-additions/MSSTLContainer.h"
#include "engine-additions/TextureAtlasRecord.h"

#include <gtest/gtest.h>

namespace
{
template <class T> std::string bytesOf(const T& value)
{
    MSOctetsStream buffer;
    buffer << value;
    return {buffer.Begin(), buffer.End()};
}

std::string hex(std::initializer_list<int> bytes)
{
    return {bytes.begin(), bytes.end()};
}
}

TEST(MSBufWrapper, WritesFixedWidthsLowestByteFirst)
{
    // Text carries a length of two bytes, MSOctets and containers one of four. Numbers and pairs
    // have no prefix.
    EXPECT_EQ(bytesOf(std::string("abc")), hex({3, 0, 'a', 'b', 'c'}));
    EXPECT_EQ(bytesOf(""), hex({0, 0}));
    EXPECT_EQ(bytesOf(1), hex({1, 0, 0, 0}));
    EXPECT_EQ(bytesOf(1.0f), hex({0, 0, 0x80, 0x3F}));
    EXPECT_EQ(bytesOf(true), hex({1}));
    EXPECT_EQ(bytesOf(short(-2)), hex({0xFE, 0xFF}));
    EXPECT_EQ(bytesOf(2L), hex({2, 0, 0, 0, 0, 0, 0, 0}));
    EXPECT_EQ(bytesOf(MSOctets("xy", 2)), hex({2, 0, 0, 0, 'x', 'y'}));
    EXPECT_EQ(bytesOf(std::pair('a', uint16_t(5))), hex({'a', 5, 0}));
    const std::map<std::string, char> map = {{"b", 'B'}, {"a", 'A'}};
    // The entries come out in the map's own order, so "a" precedes "b" although it was given
    // second.
    EXPECT_EQ(bytesOf(HandleContainer(map)), hex({2, 0, 0, 0, 1, 0, 'a', 'A', 1, 0, 'b', 'B'}));
    // One more than the 65535 that a length of two bytes can state.
    EXPECT_THROW(bytesOf(std::string(65536, 'x')), MSBufWrapper::Exception);
}

TEST(MSBufWrapper, ReadsBackAndStopsWhereTheBytesEnd)
{
    MSOctetsStream buffer;
    const std::map<std::string, int> map = {{"a", 1}, {"b", 2}};
    buffer << 7u << std::string("text") << 2.5 << MSOctets("xy", 2) << HandleContainer(map) << true;
    const std::string whole(buffer.Begin(), buffer.End());

    const auto readAll = [](MSBufWrapper& from)
    {
        unsigned number = 0;
        std::string text;
        double fraction = 0;
        MSOctets block;
        std::map<std::string, int> read;
        bool truth = false;
        auto container = HandleContainer(read);
        // The order must be the one in which the values were written, and && stops at the first
        // load that fails.
        return from.Load(number) && from.Load(text) && from.Load(fraction) && from.Load(block) &&
               from.Load(container) && from.Load(truth) && number == 7 && text == "text" && fraction == 2.5 &&
               block.Size() == 2 && read == std::map<std::string, int>{{"a", 1}, {"b", 2}} && truth;
    };
    EXPECT_TRUE(readAll(buffer));
    EXPECT_TRUE(buffer.IsEnd());
    // Each cut, from no bytes up to one too few, has to end in a false result and not in an
    // exception. The last value is a single byte, so even the longest cut lacks something.
    for (size_t length = 0; length < whole.size(); ++length)
    {
        MSOctetsStream cut(whole.data(), length);
        EXPECT_FALSE(readAll(cut)) << length;
    }

    // The prefix promises 65535 bytes and only two follow. After the rollback the same prefix is
    // read again as a plain number, which leaves two bytes, too few for an int.
    MSOctetsStream lying("\xFF\xFFno", 4);
    std::string text = "as before";
    lying.TransBegin();
    EXPECT_THROW(lying >> text, MSBufWrapper::Exception);
    EXPECT_EQ(text, "as before");
    lying.TransRollBack();
    uint16_t length = 0;
    lying >> length;
    EXPECT_EQ(length, 0xFFFF);
    int number = 3;
    EXPECT_THROW(lying >> number, MSBufWrapper::Exception);
    EXPECT_EQ(number, 3);
}

TEST(MSBufWrapper, GrowsInStepsAndDropsWhatWasRead)
{
    MSOctets octets;
    octets.Reserve(16);
    EXPECT_EQ(octets.Capacity(), 16u);
    octets.Reserve(17);
    EXPECT_EQ(octets.Capacity(), 32u);

    MSOctetsStream buffer(std::string(16386, 'x').data(), 16386);
    // Having read 16384 bytes, a commit still keeps them. One byte more and it drops all 16385,
    // which leaves 16386 - 16385 = 1.
    buffer.Skip(16384);
    buffer.TransCommit();
    EXPECT_EQ(buffer.Size(), 16386u);
    buffer.Skip(1);
    buffer.TransCommit();
    EXPECT_EQ(buffer.Size(), 1u);
    EXPECT_EQ(buffer.CurrPos(), 0u);
}

TEST(MSSerialize, SavesAndLoadsFiles)
{
    TextureAtlasRecord atlas;
    atlas.name = "bird";
    atlas.imagePath = "bird.png";
    atlas.regions["wing"].width = 8;
    const std::string path = engine::Files::getWritablePath() + "atlas.zkb";
    EXPECT_TRUE(atlas.SaveBinFile(path.c_str()));
    TextureAtlasRecord read;
    EXPECT_TRUE(read.LoadBinFile(path.c_str()));
    EXPECT_EQ(read.regions["wing"].width, 8);
    EXPECT_EQ(bytesOf(read), bytesOf(atlas));

    EXPECT_FALSE(read.LoadBinFile("missing.zkb"));
    EXPECT_FALSE(atlas.SaveBinFile("/missing/folder/atlas.zkb"));
    atlas.name.assign(70000, 'x');
    EXPECT_FALSE(atlas.SaveBinFile(path.c_str())) << "no text is cut";
}
