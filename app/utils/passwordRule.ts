const SPECIAL = /[!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/;

export const PASSWORD_RULE =
  'Mật khẩu phải tối thiểu 6 ký tự, tối đa 20 ký tự và không được chứa ký tự đặc biệt';

export interface NewPassword {
  password: string;
  repeated: string;
}

/** The messages under the two fields of a new password; both empty when it can be set. */
export const checkNewPassword = ({ password, repeated }: NewPassword): NewPassword => ({
  password: password.length >= 6 && password.length <= 20 && !SPECIAL.test(password) ? '' : PASSWORD_RULE,
  repeated: repeated && repeated === password ? '' : 'Mật khẩu không đúng',
});
