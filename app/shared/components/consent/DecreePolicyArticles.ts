export interface Clause {
  title: string;
  subTitle?: { title: string }[];
}

export interface PolicyArticle {
  id: number;
  /** "Điều 1." */
  title: string;
  name: string;
  /** Stands before the clauses. */
  titleDetail?: string;
  detail: Clause[];
}

/** A clause; one with parts of its own is a list that begins with it. */
type Text = string | [clause: string, ...parts: string[]];

const texts: [name: string, lead: string | null, clauses: Text[]][] = [
  [
    'Giải thích từ ngữ',
    null,
    [
      '“Dữ liệu cá nhân” là thông tin dưới dạng ký hiệu, chữ viết, chữ số, hình ảnh, âm thanh hoặc dạng tương tự trên môi trường điện tử gắn liền với một con người cụ thể hoặc giúp xác định một con người cụ thể, gồm dữ liệu cá nhân cơ bản và dữ liệu cá nhân nhạy cảm.',
      '“Khách hàng” là cá nhân đăng ký, sử dụng hoặc quan tâm đến sản phẩm, hàng hóa, dịch vụ của Corvanet, gồm cả người được khách hàng cho phép sử dụng.',
      '“Xử lý dữ liệu cá nhân” là một hoặc nhiều hoạt động tác động tới dữ liệu cá nhân như thu thập, ghi, phân tích, xác nhận, lưu trữ, chỉnh sửa, kết hợp, truy cập, mã hóa, giải mã, sao chép, chia sẻ, chuyển giao, xóa, hủy hoặc các hành động khác có liên quan.',
      '“Bên Kiểm soát và xử lý dữ liệu cá nhân” là Corvanet, đơn vị đồng thời quyết định mục đích, phương tiện và trực tiếp xử lý dữ liệu cá nhân của khách hàng.',
      '“Bên thứ ba” là tổ chức, cá nhân ngoài khách hàng và Corvanet được phép xử lý dữ liệu cá nhân theo Chính sách này và quy định của pháp luật.',
    ],
  ],
  [
    'Loại dữ liệu cá nhân được xử lý',
    'Tùy sản phẩm, dịch vụ mà khách hàng sử dụng, Corvanet xử lý một hoặc nhiều loại dữ liệu cá nhân sau đây:',
    [
      'Họ, chữ đệm và tên khai sinh, tên gọi khác (nếu có).',
      'Ngày, tháng, năm sinh.',
      'Giới tính.',
      'Nơi sinh, nơi đăng ký khai sinh, nơi thường trú, nơi tạm trú, nơi ở hiện tại, quê quán, địa chỉ liên hệ.',
      'Quốc tịch.',
      'Hình ảnh của cá nhân.',
      'Số điện thoại, số định danh cá nhân, số căn cước công dân, số chứng minh nhân dân, số hộ chiếu và thông tin trên các giấy tờ này.',
      'Địa chỉ thư điện tử.',
      'Tình trạng hôn nhân.',
      'Thông tin về mối quan hệ gia đình, người giám hộ.',
      'Nghề nghiệp, nơi làm việc, trường học.',
      'Chữ ký, chữ ký điện tử, chữ ký số.',
      'Thông tin về tài khoản số của cá nhân.',
      'Dữ liệu phản ánh hoạt động, lịch sử hoạt động trên không gian mạng.',
      'Thông tin thuê bao: số thuê bao, số sê-ri SIM, ngày kích hoạt, trạng thái, gói cước và dịch vụ đang sử dụng.',
      'Thông tin về việc sử dụng dịch vụ viễn thông: thời gian, thời lượng, lưu lượng, cước phí phát sinh.',
      'Thông tin thanh toán: phương thức, lịch sử giao dịch, hóa đơn, số dư tài khoản.',
      'Thông tin thiết bị: loại máy, hệ điều hành, mã nhận dạng thiết bị, địa chỉ IP, phiên bản ứng dụng.',
      'Dữ liệu về vị trí được xác định qua dịch vụ định vị hoặc qua mạng viễn thông.',
      'Dữ liệu sinh trắc học phục vụ việc xác thực khách hàng theo quy định.',
      'Bản ghi âm, ghi hình các cuộc trao đổi giữa khách hàng và Corvanet.',
      'Ý kiến, phản hồi, khảo sát và yêu cầu hỗ trợ của khách hàng.',
      [
        'Các dữ liệu cá nhân khác theo quy định của pháp luật.',
        'Khi cần xử lý thêm loại dữ liệu ngoài danh sách trên, Corvanet thông báo và xin sự đồng ý của khách hàng trước khi xử lý.',
      ],
    ],
  ],
  [
    'Tổ chức, cá nhân được xử lý dữ liệu cá nhân',
    null,
    [
      'Corvanet, gồm các đơn vị trực thuộc và nhân viên được phân công.',
      [
        'Các tổ chức, cá nhân hợp tác với Corvanet để cung cấp sản phẩm, dịch vụ cho khách hàng, gồm:',
        'Đại lý, cửa hàng và điểm cung cấp dịch vụ viễn thông được ủy quyền.',
        'Đơn vị cung cấp dịch vụ thanh toán, ngân hàng và ví điện tử.',
        'Đơn vị vận chuyển, giao nhận SIM và quà tặng.',
        'Đơn vị cung cấp hạ tầng, giải pháp công nghệ thông tin và xác thực điện tử.',
        'Đối tác cung cấp ưu đãi, nội dung và chăm sóc khách hàng.',
      ],
      'Cơ quan nhà nước có thẩm quyền theo quy định của pháp luật.',
      'Đơn vị tư vấn, kiểm toán, pháp lý có nghĩa vụ bảo mật với Corvanet.',
      'Tổ chức, cá nhân khác được khách hàng đồng ý hoặc được pháp luật cho phép.',
    ],
  ],
  [
    'Mục đích xử lý dữ liệu cá nhân',
    'Corvanet xử lý dữ liệu cá nhân của khách hàng cho các mục đích từ Khoản 1 đến Khoản 6 và tuân thủ các nguyên tắc bảo mật từ Khoản 7 đến Khoản 17:',
    [
      'Cung cấp sản phẩm, hàng hóa, dịch vụ cho khách hàng và thực hiện quyền, nghĩa vụ của Corvanet theo hợp đồng, thỏa thuận và quy định pháp luật.',
      'Hỗ trợ khách hàng khi mua, đăng ký sử dụng, sử dụng sản phẩm, hàng hóa, dịch vụ do Corvanet và/hoặc đối tác cung cấp theo hợp đồng và quy định pháp luật.',
      'Nâng cao chất lượng sản phẩm, hàng hóa, dịch vụ do Corvanet và/hoặc đối tác cung cấp cho khách hàng.',
      'Kinh doanh dịch vụ tiếp thị, quảng cáo, giới thiệu sản phẩm, hàng hóa, dịch vụ phù hợp với nhu cầu của khách hàng hoặc Corvanet và/hoặc đối tác cho rằng khách hàng quan tâm.',
      'Kinh doanh dịch vụ nghiên cứu thị trường, thăm dò dư luận, môi giới.',
      'Tổ chức giới thiệu và xúc tiến thương mại.',
      'Chỉ thu thập dữ liệu cần thiết, trong phạm vi của từng mục đích.',
      'Chỉ xử lý dữ liệu khi khách hàng đồng ý hoặc khi pháp luật cho phép.',
      'Không mua, bán dữ liệu cá nhân dưới mọi hình thức trái quy định của pháp luật.',
      'Bảo đảm dữ liệu chính xác và được cập nhật khi khách hàng yêu cầu.',
      'Áp dụng biện pháp kỹ thuật, gồm mã hóa và phân quyền truy cập, để bảo vệ dữ liệu.',
      'Áp dụng biện pháp quản lý, gồm quy trình, đào tạo và cam kết bảo mật của nhân viên.',
      'Kiểm tra an ninh mạng đối với hệ thống, phương tiện và thiết bị trước khi xử lý dữ liệu.',
      'Ghi lại và lưu trữ nhật ký quá trình xử lý dữ liệu.',
      'Yêu cầu đối tác bảo vệ dữ liệu ở mức tương đương Chính sách này.',
      'Thông báo cho cơ quan có thẩm quyền và khách hàng khi phát hiện vi phạm theo quy định.',
      'Lưu trữ dữ liệu trong thời gian phù hợp với mục đích xử lý và quy định của pháp luật.',
    ],
  ],
  [
    'Cách thức xử lý dữ liệu cá nhân',
    'Corvanet xử lý dữ liệu cá nhân bằng phương thức tự động và thủ công, gồm:',
    [
      'Thu thập trực tiếp từ khách hàng qua ứng dụng, trang web, cửa hàng, tổng đài và biểu mẫu.',
      'Thu thập từ hệ thống mạng khi khách hàng sử dụng dịch vụ.',
      'Thu thập từ đối tác khi khách hàng đã đồng ý cho đối tác chia sẻ.',
      'Ghi nhận, phân loại và lưu trữ trên hệ thống của Corvanet.',
      'Đối chiếu, xác thực với cơ sở dữ liệu của cơ quan có thẩm quyền.',
      'Phân tích để cung cấp và cải thiện sản phẩm, dịch vụ.',
      'Chỉnh sửa, cập nhật theo yêu cầu của khách hàng.',
      'Chia sẻ, chuyển giao cho các bên nêu tại Điều 3.',
      'Xóa, hủy khi hết thời hạn lưu trữ hoặc theo yêu cầu hợp lệ của khách hàng.',
      [
        'Đối với dữ liệu cá nhân nhạy cảm và dữ liệu của trẻ em, Corvanet:',
        'thông báo rõ cho khách hàng loại dữ liệu nhạy cảm được xử lý;',
        'giới hạn số người được truy cập;',
        'xác minh tuổi của trẻ em và xin sự đồng ý của cha, mẹ hoặc người giám hộ;',
        'ngừng xử lý và xóa dữ liệu khi cha, mẹ hoặc người giám hộ rút lại sự đồng ý.',
      ],
    ],
  ],
  [
    'Thời gian bắt đầu, kết thúc xử lý dữ liệu cá nhân',
    null,
    [
      'Việc xử lý bắt đầu khi Corvanet nhận được dữ liệu cá nhân và khách hàng đã đồng ý, hoặc khi có căn cứ khác theo quy định của pháp luật.',
      'Việc xử lý kết thúc khi mục đích xử lý đã hoàn thành, khi khách hàng rút lại sự đồng ý hoặc yêu cầu xóa dữ liệu, trừ trường hợp pháp luật có quy định khác.',
    ],
  ],
  [
    'Quy định về tiếp thị sản phẩm, dịch vụ',
    'Khi khách hàng đồng ý nhận thông tin tiếp thị:',
    [
      'Corvanet giới thiệu sản phẩm, dịch vụ qua tin nhắn, cuộc gọi, thư điện tử, thông báo trên ứng dụng và mạng xã hội.',
      'Nội dung giới thiệu gồm gói cước, ưu đãi, chương trình khuyến mại và sản phẩm của đối tác.',
      'Tần suất gửi tin tuân thủ quy định của pháp luật về chống tin nhắn rác, thư điện tử rác, cuộc gọi rác.',
      'Khách hàng có thể từ chối nhận thông tin bất cứ lúc nào theo hướng dẫn trong từng tin hoặc qua tổng đài.',
      'Việc từ chối không ảnh hưởng đến các dịch vụ viễn thông mà khách hàng đang sử dụng.',
    ],
  ],
  [
    'Quyền của khách hàng',
    'Khách hàng có các quyền sau đây đối với dữ liệu cá nhân của mình:',
    [
      'Được biết về hoạt động xử lý dữ liệu cá nhân của mình.',
      'Đồng ý hoặc không đồng ý cho phép xử lý dữ liệu cá nhân của mình.',
      'Truy cập để xem, chỉnh sửa hoặc yêu cầu chỉnh sửa dữ liệu cá nhân của mình.',
      'Yêu cầu cung cấp dữ liệu cá nhân của mình.',
      [
        'Rút lại sự đồng ý, trong đó:',
        'việc rút lại không ảnh hưởng đến tính hợp pháp của việc xử lý đã thực hiện trước đó;',
        'Corvanet thông báo hậu quả, thiệt hại có thể xảy ra trước khi thực hiện yêu cầu.',
      ],
      [
        'Xóa hoặc yêu cầu xóa dữ liệu cá nhân, trừ trường hợp:',
        'pháp luật quy định không cho phép xóa dữ liệu;',
        'dữ liệu đã được công khai hoặc được cơ quan nhà nước xử lý theo quy định.',
      ],
      [
        'Các quyền khác theo quy định của pháp luật, gồm:',
        'hạn chế, phản đối xử lý dữ liệu;',
        'khiếu nại, tố cáo, khởi kiện và yêu cầu bồi thường thiệt hại;',
        'tự bảo vệ theo quy định của pháp luật.',
      ],
    ],
  ],
  [
    'Nghĩa vụ của khách hàng',
    'Khách hàng có các nghĩa vụ sau đây và có thể thay đổi lựa chọn của mình qua ứng dụng, tổng đài hoặc cửa hàng của Corvanet:',
    [
      'Cung cấp đầy đủ, chính xác dữ liệu cá nhân khi đăng ký và sử dụng dịch vụ.',
      'Thông báo kịp thời cho Corvanet khi dữ liệu cá nhân thay đổi.',
      'Tự bảo vệ dữ liệu cá nhân, mật khẩu, mã xác thực và thiết bị của mình.',
      'Tôn trọng, bảo vệ dữ liệu cá nhân của người khác.',
      'Chỉ cung cấp dữ liệu của người khác khi đã được người đó đồng ý.',
      'Thông báo cho Corvanet khi phát hiện dữ liệu cá nhân bị lộ hoặc bị sử dụng trái phép.',
      'Thực hiện quy định của pháp luật về bảo vệ dữ liệu cá nhân.',
    ],
  ],
  [
    'Quyền của Corvanet',
    null,
    [
      'Xử lý dữ liệu cá nhân theo các mục đích và phạm vi nêu tại Chính sách này.',
      'Yêu cầu khách hàng cung cấp thông tin để xác minh danh tính khi tiếp nhận yêu cầu.',
      'Từ chối yêu cầu không hợp lệ hoặc trái quy định của pháp luật.',
      'Lựa chọn đối tác và biện pháp phù hợp để xử lý, bảo vệ dữ liệu.',
      'Sửa đổi, bổ sung Chính sách này và thông báo cho khách hàng trước khi áp dụng.',
      'Các quyền khác theo quy định của pháp luật và hợp đồng với khách hàng.',
    ],
  ],
  [
    'Nghĩa vụ của Corvanet',
    null,
    [
      'Tuân thủ quy định của pháp luật về bảo vệ dữ liệu cá nhân.',
      'Thực hiện các biện pháp tổ chức và kỹ thuật để bảo vệ dữ liệu cá nhân.',
      'Tạo điều kiện để khách hàng thực hiện các quyền của mình.',
      'Tiếp nhận và giải quyết yêu cầu, khiếu nại của khách hàng đúng thời hạn.',
      'Thông báo khi xảy ra vi phạm về bảo vệ dữ liệu cá nhân theo quy định.',
      'Phối hợp với cơ quan nhà nước có thẩm quyền khi được yêu cầu.',
      'Chịu trách nhiệm về thiệt hại do vi phạm của mình theo quy định của pháp luật.',
    ],
  ],
  [
    'Hậu quả, thiệt hại không mong muốn có khả năng xảy ra',
    null,
    [
      'Corvanet áp dụng các biện pháp bảo vệ phù hợp, nhưng không hệ thống nào an toàn tuyệt đối.',
      [
        'Dữ liệu cá nhân có thể bị lộ, mất hoặc hư hỏng trong các trường hợp:',
        'lỗi phần cứng, phần mềm trong quá trình xử lý dữ liệu;',
        'hệ thống bị tấn công, bị lây nhiễm mã độc;',
        'khách hàng tự làm lộ dữ liệu do bị lừa đảo hoặc truy cập trang web, ứng dụng độc hại.',
      ],
      'Khách hàng không nên chia sẻ mật khẩu, mã xác thực và nên khóa thiết bị khi không sử dụng.',
      'Khi rút lại sự đồng ý, khách hàng có thể không tiếp tục sử dụng được một phần hoặc toàn bộ dịch vụ.',
      'Khi có sự cố, Corvanet áp dụng ngay các biện pháp ngăn chặn, khắc phục và thông báo theo quy định.',
    ],
  ],
  [
    'Điều khoản chung',
    null,
    [
      'Chính sách này có hiệu lực kể từ ngày được công bố và là một phần không tách rời của hợp đồng, điều khoản sử dụng dịch vụ.',
      'Khách hàng đã đọc kỹ, hiểu rõ quyền, nghĩa vụ của mình và đồng ý với toàn bộ nội dung của Chính sách này.',
      'Nội dung sửa đổi được công bố trên trang web và các ứng dụng chăm sóc khách hàng của Corvanet.',
      'Chính sách này được điều chỉnh bởi pháp luật Việt Nam; tranh chấp được ưu tiên giải quyết bằng thương lượng.',
      'Mọi thắc mắc về dữ liệu cá nhân, khách hàng vui lòng liên hệ tổng đài hoặc cửa hàng của Corvanet.',
    ],
  ],
];

const clause = (text: Text): Clause => {
  if (typeof text === 'string') return { title: text };
  const [title, ...parts] = text;
  return { title, subTitle: parts.map((part) => ({ title: part })) };
};

/** The operator's policy on personal data, article by article. */
export const DecreePolicyArticles: readonly PolicyArticle[] = texts.map(([name, lead, clauses], i) => ({
  id: i + 1,
  title: `Điều ${i + 1}.`,
  name,
  ...(lead !== null && { titleDetail: lead }),
  detail: clauses.map(clause),
}));

/** What stands before the articles. */
export const POLICY_INTRO =
  'Corvanet cam kết bảo vệ dữ liệu cá nhân của khách hàng theo quy định của pháp luật. Chính sách bảo vệ dữ liệu cá nhân này (“Chính sách”) giải thích mục đích, phạm vi xử lý và các biện pháp bảo vệ dữ liệu. Chính sách là một phần không tách rời của hợp đồng cung cấp dịch vụ và các điều khoản, điều kiện đi kèm, được Corvanet công bố trên trang web và các ứng dụng chăm sóc khách hàng của mình.';
