/** Lists of choices, the same in every language. */
export const lists = {
  ListHobbies: [
    { name: 'Đá bóng', value: 'football' },
    { name: 'Đi bơi', value: 'swimming' },
    { name: 'Tiktok', value: 'Tiktok' },
    { name: 'Tử vi', value: 'horoscope' },
    { name: 'Nghe nhạc', value: 'music' },
    { name: 'Nấu ăn', value: 'cooking' },
    { name: 'Ẩm thực', value: 'cuisine' },
    { name: 'Công nghệ', value: 'tech' },
    { name: 'Livestream', value: 'livestream' },
    { name: 'Du lịch', value: 'travel' },
  ],
  ListSubscriberHint: [
    { name: 'SIM năm sinh', value: 'birth_like' },
    { name: 'SIM hoàng đạo', value: 'zodiac' },
  ],
};
